using Content.Water;
using Content.Ways;
using static Content.Pictures.Doors;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The harbour: a beach, a pier with a crane, the sea with all that swims there, and a lighthouse on its rock.</summary>
public sealed class Harbour : Place
{
    // All positions are pixels from the upper left corner of the harbour.

    // The sea, seen from the side, from the beach to behind the lighthouse's rock.
    public const float SHORE_X = 1550;
    public const float SEA_END_X = 5600;
    public const float WATERLINE_Y = Board.FLOOR_Y;
    public const float SEA_BED_Y = WATERLINE_Y + 182;

    // The fish swim between these: not in the shallows, and not behind the lighthouse's rock.
    public const float SWIM_LEFT_X = SHORE_X + 300;
    public const float SWIM_RIGHT_X = 5000;

    // The line on which people walk on the pier, and the ends of its two parts. The pirate ship lies at the second one, the landing.
    public const float PIER_Y = 470;
    public const float PIER_LEFT_X = 1606;
    public const float PIER_RIGHT_X = 2506;
    public const float LANDING_LEFT_X = 2670;
    public const float LANDING_RIGHT_X = 3270;
    public const float GANGWAY_X = 3158;

    // The middle of the lighthouse's rock, and its flat top.
    public const float ROCK_X = 5350;
    public const float ROCK_TOP_Y = 520;

    public const float CRANE_X = 2350;
    public const float POOL_HOUSE_X = 1140;

    /// <summary>Where the soap bubble stands that takes people to the <see cref="Hub"/>.</summary>
    public const float BUBBLE_X = 825;

    public static readonly PlaceDefinition Definition = new Harbour().Define();

    // The threshold of the gate to the street.
    private const float GATE_X = 130;
    private const float GATE_Y = 600;

    public override float Width => SEA_END_X;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.HarbourDay, Sounds.Ambience.HarbourNight);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, GATE_X, GATE_Y, gate => gate.Layers(StreetGate)) { ArrowHeight = 384 },
        new(Pool.Definition, POOL_HOUSE_X, 602, door => door.Layers(PoolHouseDoorClosed)) { ArrowHeight = 330 },
        new(ShipDeck.Definition, GANGWAY_X, PIER_Y + 2, gate => gate.Layers(Pictures.ShipDeck.GangwayGate, GangwayRopeOpen))
        { ArrowHeight = 302, ArrivesAside = -150 },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Bubble, Tips.Hand, Tips.Door];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddSeaView();
        scenery.AddBeachAndWater();
        scenery.AddVista(StreetGateView, Pictures.Playground.StreetViewSnow, GATE_X, GATE_Y);
        scenery.AddGroup("Street by night", GATE_X, GATE_Y).LitAtNight(Pictures.Playground.StreetViewLights);
        scenery.AddPirateShip();
        scenery.AddPoolHouse(POOL_HOUSE_X);
    }

    protected override void Furnish(Stage room)
    {
        room.AddShallows();
        room.AddBeach();
        Surface pier = room.AddPier();
        room.AddShipsLanding();
        room.AddSunkenChest(CRANE_X + 250, 752); // below the crane's hook
        room.AddClam(1930, 752);
        room.AddLighthouse();

        room.AddBubbleRide(Definition, Hub.Definition, Hub.VIEW_AFTER_RIDE_X, BUBBLE_X, 656);
        Sea sea = room.AddHarbourSea();
        room.AddFishing(sea);
        pier.AddFishingGear();
    }
}
