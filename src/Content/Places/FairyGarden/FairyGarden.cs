using static Content.Pictures.FairyDoors;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>A garden of giant flowers and mushrooms, with a rainbow tree, a pond, and animals that know tricks.</summary>
public sealed class FairyGarden : Place
{
    public static readonly PlaceDefinition Definition = new FairyGarden().Define();

    public override float Width => 4500;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.CampDay, Sounds.Ambience.CampNight);

    public override Doorway[] Doorways =>
    [
        new(FairyHouse.Definition, 216, 604, door => door.Layers(MushroomRedDoorClosed)) { ArrowHeight = 232 },
        new(Campsite.Definition, 4330, 600, door => door.Layers(DoorCampsiteView, DoorCampsiteClosed, DoorCampsiteFrame)),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 420, sunY: 84);
        scenery.Along(Wood, Meadow);
        scenery.Put(MushroomRed, 244, 604);
    }

    protected override void Furnish(Stage room) { }
}
