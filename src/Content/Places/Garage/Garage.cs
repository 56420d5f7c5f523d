using Content.Animals;
using Content.Lights;
using Content.Vehicles;
using static Content.Pictures.Garage;

namespace Content;

/// <summary>The garage in the street: cars wait in its yard to be called in, mended, painted and sent out to drive.</summary>
public sealed class Garage : Place
{
    public static readonly PlaceDefinition Definition = new Garage().Define();

    private const float ROW_X = 1350; // the middle of the row of waiting cars
    private const float PLATFORM_X = GarageCars.PLATFORM_X * Sprite.DEFAULT_PIXELS_PER_UNIT;
    private const float GATE_X = 3985;

    public override float Width => 4095;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Garage.Day, Sounds.Garage.Night);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, 140, 552, door => door.Layers(StreetDoor, StreetDoorClosed))
        { ArrowHeight = 356, View = Pictures.Views.Pane },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddTileStrip(ScanRail, y: 40, width: 760, left: 2000);
        scenery.AddManhole(1500, 640, Icons.Beaver, Sounds.Cellar.Ratchet);
        scenery.AddYard(ROW_X, GATE_X);
        scenery.PutAlong(FloorLine, [2780, 3260, 3740], 612);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCarService(ROW_X, PLATFORM_X, GATE_X); // first, since it has a part of the wall, which belongs behind all else
        room.AddCeilingLamps([640, 1880, 3400], switchX: 262, switchY: 330, looks: (LampOff, LampOn));
        room.AddWorkshop();
        room.AddGarageToys();
        room.AddGaragePeople();
    }
}
