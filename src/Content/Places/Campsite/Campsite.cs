using static Content.Pictures.Campsite;
using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>A campsite on an island in the evening sky, and the night sky above it.</summary>
public sealed class Campsite : Place
{
    // The doors to the other islands stand before the rocks.
    public const float ROCKS = 4440, PIRATE_BAY = 3620;

    public static readonly PlaceDefinition Definition = new Campsite().Define();

    /// <inheritdoc/>
    public override string Name => "Lq2_CampsiteRoom";

    public override float Width => 5430;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
    [
        new(SkullIsland.Definition, PIRATE_BAY, 600,
            door => door.Layers(DoorPirateBayView, DoorPirateBayClosed, DoorPirateBayFrame)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Sky, Woods, Meadow);

    protected override void Furnish(Stage room) { }
}
