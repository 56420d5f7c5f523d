using Content.Pirates;
using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>The beach of the pirate bay, below the rock with the face.</summary>
public sealed class SkullIsland : Place
{
    /// <summary>Where the beach begins to dip into the water, and where one lands.</summary>
    public const float SHORE = 2870;
    public const float LANDING = 1750;

    public static readonly PlaceDefinition Definition = new SkullIsland().Define();

    private const string FERRY_BENCH = "Ferry's bench";

    public override float Width => 3800;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Bay.Day, Sounds.Bay.Night);

    /// <summary>Boats carry people to the pirate bay and back.</summary>
    public override Doorway[] Doorways =>
    [
        new(Campsite.Definition, 140, 600, door => door.Layers(DoorCampsiteClosed, DoorCampsiteFrame)),
        new(PuzzleIsland.Definition, 2446, 600, door => door.Layers(DoorPuzzleIslandClosed, DoorPuzzleIslandFrame)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.AddIslandView();

    protected override void Furnish(Stage room)
    {
        room.AddIslandWater();
        ActionTransform ferry = room.AddFerry(PirateBay.Definition, PirateBay.SHIP - 300, FERRY_BENCH, 3370, 690);
        room.AddGate(ferry, FERRY_BENCH, 2690, 628).Person(SkullIslanders.Passenger);
        room.AddArrivalBoat(PirateBay.Definition, LANDING, 720);
        Surface cave = room.AddSkullRock(1160, 602);
        room.AddIslandLife(cave);
    }
}
