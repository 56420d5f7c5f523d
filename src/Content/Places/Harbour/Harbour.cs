using Content.Water;
using Content.Ways;
using static Content.Pictures.Doors;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The harbour: a beach, a pier with a crane, the sea with all that swims there, and a lighthouse on its rock.</summary>
public sealed class Harbour : Place
{
    // The sea, seen from the side: it begins where the beach dips into it, and ends behind the lighthouse's rock.
    public const float SHORE = 1550;
    public const float SEA_END = 5600;
    public const float WATERLINE = Board.FLOOR_LINE;
    public const float SEA_BED = WATERLINE + 182;
    // Where there is room for fish, 20 to 165 below the waterline.
    public const float SWIM_LEFT = SHORE + 300;
    public const float SWIM_RIGHT = 5000;

    // The pier, by the line that people walk on, and a second piece of it for a ship.
    public const float PIER = 470;
    public const float PIER_LEFT = 1606;
    public const float PIER_RIGHT = 2506;
    public const float LANDING_LEFT = 2670;
    public const float LANDING_RIGHT = 3270;
    public const float GANGWAY = 3158;

    /// <summary>The middle of the lighthouse's rock, and its flat top.</summary>
    public const float ROCK = 5350;
    public const float ROCK_TOP = 520;

    public const float CRANE = 2350;
    public const float POOL_HOUSE = 1140;

    /// <summary>The soap bubble that waits on the beach for whoever wants to dream.</summary>
    public const float BUBBLE = 825;

    public static readonly PlaceDefinition Definition = new Harbour().Define();

    // To the street.
    private const float GATE = 130;
    private const float THRESHOLD = 600;

    public override float Width => 5600;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HarbourDay, Sounds.Ambience.HarbourNight);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, GATE, THRESHOLD, gate => gate.Layers(StreetGate)) { ArrowHeight = 384 },
        new(Pool.Definition, POOL_HOUSE, 602, door => door.Layers(PoolHouseDoorClosed)) { ArrowHeight = 330 },
        new(ShipDeck.Definition, GANGWAY, PIER + 2,
            gate => gate.Layers(Pictures.ShipDeck.GangwayGate, GangwayRopeOpen)) { ArrowHeight = 302, ArrivesAside = -150 },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Bubble, Tips.Hand, Tips.Door];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddSeaView();
        scenery.AddBeachAndWater();
        scenery.Vista(StreetGateView, Pictures.Playground.StreetViewSnow, GATE, THRESHOLD);
        scenery.Thing("Street by night", GATE, THRESHOLD).LitAtNight(Pictures.Playground.StreetViewLights);
        scenery.AddPirateShip(LANDING_RIGHT);
        scenery.AddPoolHouse(POOL_HOUSE);
    }

    protected override void Furnish(Stage room)
    {
        room.AddShallows();
        room.AddBeach();
        Surface pier = room.AddPier();
        room.AddShipsLanding();
        room.AddSunkenChest(CRANE + 250, 752); // below the crane's hook
        room.AddClam(1930, 752);
        room.AddLighthouse();

        room.AddBubbleRide(Definition, Hub.Definition, Hub.WAY_OUT + 380, BUBBLE, 656);
        room.AddFishing(room.AddSea());
        pier.AddFishingGear();
    }
}
