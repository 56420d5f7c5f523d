using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>
/// A little boat that goes on a round trip when the <see cref="ToyCannons">toy cannon</see> is fired: down a slide, through a cave and
/// home. The component <see cref="CorvelleFirstBoats"/> moves the boat.
/// </summary>
public static class BoatTrips
{
    /// <summary>The name by which the trip finds the cannon.</summary>
    internal const string CANNON = "Boat trip/Cannon";

    private const string TRIP = "Boat trip"; // the name by which the trip is found at each visit

    // Pixels from the middle of the first slide's top, like all positions in this file.
    private const float HARBOUR_X = -14; // where the boat waits
    private const float HARBOUR_Y = 2;
    private const float CAVE_X = 420; // the middle of the rocks that form the cave
    private const float ROCKS_Y = 84; // the foot of all rocks

    private static readonly Asset<SocketTag> _boat = SocketTagValues.DefineTag("LITTLE_BOAT");

    /// <summary>
    /// The points of the trip. <see cref="CorvelleFirstBoats"/> knows them by their order: it turns, hides and shows the boat at some of
    /// them.
    /// </summary>
    private static readonly (float X, float Y)[] _route =
    [
        (HARBOUR_X, HARBOUR_Y),
        (62, 2), // the top of the first slide
        (170, 68), // the foot of the first slide
        (400, 74), // the cave, in which the boat vanishes
        (680, -2), // the top of the second slide, where the boat comes out again
        (445, 76), // the foot of the second slide
        (-264, 74), // the left end of the water
        (-190, 70), // below the harbour
        (HARBOUR_X, HARBOUR_Y),
    ];

    // The component that moves the boat isn't saved. The game finds this field by its type, and adds the component at each visit.
    private static readonly Fitting _sailing = Fitting.AtEachVisit<CorvelleFirstBoats>(TRIP, (trip, props) =>
    {
        trip.canonClickable = props.Find<Clickable>(CANNON);
        trip.loopSound = Sounds.ShipDeck.Sailing;
        trip.pointsToGo = [.. _route.Select((_, index) => props.Find<Transform>(MarkOfPoint(index)))];
    });

    /// <summary>
    /// Adds everything that the boat sails past. The position is the middle of the first slide's top. The rocks are to the right.
    /// </summary>
    /// <returns>The holder in which the boat waits.</returns>
    public static Holder AddBoatTrip(this Stage room, float x, float y)
    {
        Piece sea = room.AddGroup(TRIP, x, y).DrawnAsIfAtY(y + ROCKS_Y + 2).FindableAs(TRIP); // just in front of the foot of the rocks
        sea.Put(BoatSlide);
        Piece slidingRock = sea.AddGroup("Rock with a slide", 610, ROCKS_Y).Layers(RockSlide);
        slidingRock.AddSnowOnEdge(left: 72, right: 128, y: -177).WobblesWhenPressed(Sounds.Drop.Stone);
        sea.Put(RockArchBack, CAVE_X, ROCKS_Y);
        Holder harbour = sea.AddSpot(HARBOUR_X, HARBOUR_Y, _boat)
            .Snapping(Snap.PivotToSocket, Snap.PivotToSocket); // by the boat's waterline, which also follows the route
        foreach ((int index, (float X, float Y) point) in _route.Index())
            sea.AddGroup($"Point {index}", point.X, point.Y).FindableAs(MarkOfPoint(index));
        Piece cave = sea.AddGroup("Cave", CAVE_X, ROCKS_Y).Layers(RockArchFront); // in front of the boat
        cave.AddSnowOnEdge(left: -40, right: 40, y: -157).WobblesWhenPressed(Sounds.Drop.Stone);
        return harbour;
    }

    /// <summary>Makes a toy fit into the little boat's holder, and go on the trip.</summary>
    public static Toy Sails(this Toy toy) => toy.FitsInto(_boat);

    /// <summary>Returns the name by which a point of the trip is found at each visit.</summary>
    private static string MarkOfPoint(int index) => $"{TRIP}/Point {index}";
}
