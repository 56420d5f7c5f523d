using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>
/// A toy cannon. It shoots the ball that is put into it, or just smoke. Each shot also sends a little boat on a round trip: down a slide,
/// through a cave and home.
/// </summary>
public static class ToyCannons
{
    // The names by which the boat trip finds its parts.
    private const string TRIP = "Boat trip";
    private const string CANNON = "Boat trip/Cannon";

    private const float BALL_FLIGHT_SECONDS = 0.4f;

    // Where the boat waits, in pixels from the middle of the slide's top.
    private const float HARBOUR_X = -14;
    private const float HARBOUR_Y = 2;

    private static readonly Asset<SocketTag> _boat = SocketTagValues.DefineTag("LITTLE_BOAT");
    private static readonly Asset<SocketTag> _ball = SocketTagValues.DefineTag("CANNON");

    /// <summary>The points of the trip, in pixels from where the boat waits.</summary>
    private static readonly (float X, float Y)[] _route =
        [(0, 0), (76, 0), (184, 66), (414, 72), (694, -4), (459, 74), (-250, 72), (-176, 68), (0, 0)];

    private static readonly Fitting _sailing = Fitting.AtEachVisit<CorvelleFirstBoats>(TRIP, (trip, props) =>
    {
        trip.canonClickable = props.Find<Clickable>(CANNON);
        trip.loopSound = Sounds.ShipDeck.Sailing;
        trip.pointsToGo = [.. _route.Select((_, index) => props.Find<Transform>(MarkOfPoint(index)))];
    });

    /// <summary>
    /// Adds everything that the boat sails past. The position is the middle of the slide's top. The rocks are to the right.
    /// </summary>
    /// <returns>The holder in which the boat waits.</returns>
    public static Holder AddBoatTrip(this Stage room, float x, float y)
    {
        Piece sea = room.AddGroup(TRIP, x, y).DrawnAsIfAtY(y + 86).FindableAs(TRIP);
        sea.Put(BoatSlide);
        sea.AddGroup("Rock with a slide", 610, 84).Layers(RockSlide).AddSnowCap(left: 72, right: 128, y: -177)
            .WobblesWhenPressed(Sounds.Drop.Stone);
        sea.Put(RockArchBack, 420, 84);
        Holder harbour = sea.AddSpot(HARBOUR_X, HARBOUR_Y, _boat)
            .Snapping(Snap.PivotToSocket, Snap.PivotToSocket); // by the boat's waterline, which also follows the route
        foreach ((int index, (float X, float Y) point) in _route.Index())
            sea.AddGroup($"Point {index}", point.X + HARBOUR_X, point.Y + HARBOUR_Y).FindableAs(MarkOfPoint(index));
        sea.AddGroup("Cave", 420, 84).Layers(RockArchFront).AddSnowCap(left: -40, right: 40, y: -157).WobblesWhenPressed(Sounds.Drop.Stone);
        return harbour;
    }

    /// <summary>Adds the cannon to a place that has the boat trip.</summary>
    public static void AddToyCannon(this Stage room, float x, float y)
    {
        Piece cannon = room.AddFurniture("Cannon", x, y, shadowRadius: 105);
        Piece barrel = cannon.AddGroup("Barrel", 0, -94).Layers(CannonBarrel).TouchDisc(width: 168, x: 12, y: -20).FindableAs(CANNON);
        cannon.AddGroup("Carriage").Layers(CannonCarriage).WobblesWhenPressed(Sounds.Tap.Wood);
        cannon.Put(CannonFuse1, -62, -126);
        Piece spark = cannon.Put(CannonFuse2, -62, -126).Glowing();
        Piece smoke = cannon.AddGroup("Smoke", 186, -152);
        Piece cloud = smoke.Put(CannonPuff1);
        Switch shot = cannon.AddMuzzle(98, -102, range: 420);
        barrel.Pressed().TurnsOn(shot).Hops(height: 4, sideways: -34).ShowsBriefly(spark, seconds: 0.3f).Sounds(Sounds.ShipDeck.Cannon)
            .ShowsBriefly(smoke, seconds: 0.8f).Cycles(cloud, CannonPuff2, CannonPuff3, CannonPuff1);
    }

    /// <summary>Adds a holder for a ball at the end of a cannon's barrel. The position is that of the ball's foot.</summary>
    /// <param name="range">How far to the right the ball flies, in pixels.</param>
    /// <returns>A switch that shoots the ball when it is turned on.</returns>
    internal static Switch AddMuzzle(this Piece cannon, float x, float y, float range)
    {
        const float FLIGHT_HEIGHT = 190; // pixels

        Holder muzzle = cannon.AddSpot(x, y, _ball);
        Socket muzzleSocket = muzzle.Socket;
        Switch shot = cannon.AddSwitch().Moves(muzzle, range, -FLIGHT_HEIGHT, BALL_FLIGHT_SECONDS); // the holder flies with the ball in it
        Moment flightEnds = shot.TurnedOn.After(BALL_FLIGHT_SECONDS);
        flightEnds.Event.WireCall(() => muzzleSocket.TryToRemoveAll(drop: true, supressWarnings: true));
        flightEnds.TurnsOff(shot);
        return shot;
    }

    /// <summary>Makes a toy fit into the little boat's holder, and go on the trip.</summary>
    public static Toy Sails(this Toy toy) => toy.FitsInto(_boat);

    /// <summary>Makes a toy fit into cannons, which shoot it.</summary>
    public static Toy FitsIntoCannon(this Toy toy) => toy.FitsInto(_ball);

    private static string MarkOfPoint(int index) => $"{TRIP}/Point {index}";
}
