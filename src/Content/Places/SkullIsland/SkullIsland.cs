using Content.Pirates;
using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>
/// The beach of an island in the pirate bay, below a rock that looks like a skull. A ferry goes to the pirate ship, and doors lead to the
/// campsite and to the puzzle island.
/// </summary>
public sealed class SkullIsland : Place
{
    public const float SHORE_X = 2870; // where the beach begins to slope into the sea
    public const float LANDING_X = 1750; // where people from the pirate bay arrive

    public static readonly PlaceDefinition Definition = new SkullIsland().Define();

    private const string FERRY_BENCH = "Ferry's bench"; // the name by which the gate on the shore finds the seats in the ferry

    public override float Width => 3800;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.PirateBay.Day, Sounds.PirateBay.Night);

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
        ActionTransform ferryTrip = room.AddFerry(PirateBay.Definition, PirateBay.ARRIVAL_VIEW_X, FERRY_BENCH, 3370, 690);
        room.AddGate(ferryTrip, FERRY_BENCH, 2690, 628).AddPerson(SkullIslanders.Passenger);
        room.AddArrivalBoat(PirateBay.Definition, LANDING_X, 720);
        Surface cave = room.AddSkullRock(1160, 602);
        room.AddIslandLife(cave);
    }
}
