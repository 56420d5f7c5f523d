using static Content.Pictures.FairyDoors;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>The beach of the pirate bay, below the rock with the face.</summary>
public sealed class SkullIsland : Place
{
    public static readonly PlaceDefinition Definition = new SkullIsland().Define();

    public override float Width => 2800;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HarbourDay, Sounds.Ambience.HarbourNight);

    /// <summary>A boat carries people to the pirate bay and back.</summary>
    public override Doorway[] Doorways =>
    [
        new(Campsite.Definition, 140, 600, door => door.Layers(DoorCampsiteView, DoorCampsiteClosed, DoorCampsiteFrame)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Sky, Sea, Beach);

    protected override void Furnish(Stage room) { }
}
