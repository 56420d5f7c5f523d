using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>A cannon that shoots smoke or a ball, and the little boat that it sends down a slide, through a cave and home.</summary>
public static class ToyCannons
{
    private const string SEA = "Boat trip";
    private const string CANNON = "Boat trip/Cannon";

    private const float FLIES_FOR = 0.4f; // seconds

    private static readonly Asset<SocketTag> _boat = SocketTagValues.DefineTag("LITTLE_BOAT");
    private static readonly Asset<SocketTag> _ball = SocketTagValues.DefineTag("CANNON");

    // From the boat's place on.
    private static readonly (float X, float Y)[] _route =
        [(0, 0), (76, 0), (184, 66), (414, 72), (694, -4), (459, 74), (-250, 72), (-176, 68), (0, 0)];

    private static readonly Fitting _sailing = Fitting.Of<CorvelleFirstBoats>(SEA, (trip, props) =>
    {
        trip.canonClickable = props.Find<Clickable>(CANNON);
        trip.loopSound = Sounds.ShipDeck.Sailing;
        trip.pointsToGo = [.. _route.Select((_, i) => props.Find<Transform>(Point(i)))];
    });

    /// <summary>Adds the slide by the middle of its top, with rocks to its right.</summary>
    /// <returns>Where the boat waits.</returns>
    public static Holder AddBoatTrip(this Stage room, float x, float y)
    {
        Piece sea = room.Thing(SEA, x, y).AtDepth(y + 86).Marked(SEA);
        sea.Put(BoatSlide);
        sea.Thing("Rock with a slide", 610, 84).Layers(RockSlide).SnowCap(72, 128, -177).Answers(Sounds.Drop.Stone);
        sea.Put(RockArchBack, 420, 84);
        Holder harbour = sea.Spot(-14, 2, _boat).Snapping(Snap.PivotToSocket, Snap.PivotToSocket); // by its waterline, as it sails
        foreach ((int i, (float X, float Y) point) in _route.Index()) sea.Thing($"Point {i}", point.X - 14, point.Y + 2).Marked(Point(i));
        sea.Thing("Cave", 420, 84).Layers(RockArchFront).SnowCap(-40, 40, -157).Answers(Sounds.Drop.Stone);
        return harbour;
    }

    public static void AddToyCannon(this Stage room, float x, float y)
    {
        Piece cannon = room.Stand("Cannon", x, y, shadow: 105);
        Piece barrel = cannon.Thing("Barrel", 0, -94).Layers(CannonBarrel).TouchDisc(168, 12, -20).Marked(CANNON);
        cannon.Thing("Carriage").Layers(CannonCarriage).Answers(Sounds.Tap.Wood);
        cannon.Put(CannonFuse1, -62, -126);
        Piece spark = cannon.Put(CannonFuse2, -62, -126).Glowing();
        Piece smoke = cannon.Thing("Smoke", 186, -152);
        Piece puff = smoke.Put(CannonPuff1);
        Switch shot = cannon.AddMuzzle(98, -102, range: 420);
        barrel.Pressed().TurnsOn(shot).Hops(height: 4, sideways: -34).Flashes(spark, 0.3f).Sounds(Sounds.ShipDeck.Cannon)
            .Flashes(smoke, 0.8f).Cycles(puff, CannonPuff2, CannonPuff3, CannonPuff1);
    }

    /// <summary>Adds the end of a cannon's barrel, by the foot of the ball that is put there. Switched on, it shoots that.</summary>
    internal static Switch AddMuzzle(this Piece cannon, float x, float y, float range)
    {
        Holder muzzle = cannon.Spot(x, y, _ball);
        Socket loaded = muzzle.Socket;
        Switch shot = cannon.Switch().Moves(muzzle, range, -190, FLIES_FOR);
        Moment landing = shot.TurnedOn.After(FLIES_FOR);
        landing.Event.WireCall(() => loaded.TryToRemoveAll(drop: true, supressErrors: true));
        landing.TurnsOff(shot);
        return shot;
    }

    /// <summary>Something that can go on the trip.</summary>
    public static Toy Sails(this Toy toy) => toy.Tagged(_boat);

    /// <summary>The cannon can be loaded with it.</summary>
    public static Toy FitsIntoCannon(this Toy toy) => toy.Tagged(_ball);

    private static string Point(int index) => $"{SEA}/Point {index}";
}
