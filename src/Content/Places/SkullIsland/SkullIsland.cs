using Content.Pirates;
using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>The beach of the pirate bay, below the rock with the face.</summary>
public sealed class SkullIsland : Place
{
    public const float SHORE_X = 2870; // where the beach begins to slope into the sea
    public const float LANDING_X = 1750; // where people from the pirate bay arrive

    public static readonly PlaceDefinition Definition = new SkullIsland().Define();

    private const string FERRY_BENCH = "Ferry's bench";

    public override float Width => 3800;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Bay.Day, Sounds.Bay.Night);

    /// <summary>The way to the pirate bay is not among these: boats carry people there and back.</summary>
    public override Doorway[] Doorways =>
    [
        new(Campsite.Definition, 140, 600, door => door.Layers(DoorCampsiteClosed, DoorCampsiteFrame)),
        new(PuzzleIsland.Definition, 2446, 600, door => door.Layers(DoorPuzzleIslandClosed, DoorPuzzleIslandFrame)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.AddIslandView();

    protected override void Furnish(Stage room)
    {
        room.AddIslandWater();
        ActionTransform ferry = room.AddFerry(PirateBay.Definition, PirateBay.SHIP_X - 300, FERRY_BENCH, 3370, 690);
        room.AddGate(ferry, FERRY_BENCH, 2690, 628).Person(SkullIslanders.Passenger);
        room.AddArrivalBoat(PirateBay.Definition, LANDING_X, 720);
        Surface cave = room.AddSkullRock(1160, 602);
        room.AddIslandLife(cave);
    }
}
