namespace Content.Rides;

/// <summary>
/// What several rides have in common: a switch, places that go round in a circle, and toys that roll on with the person on them.
/// </summary>
public static class Riding
{
    private const float RIDE_SECONDS = 9;
    private const float HALF_TURN_SECONDS = 1.1f;
    private const float ROLLING_SECONDS = 2.5f;

    /// <summary>Adds a switch that is on during a ride. It goes off by itself when the ride is over.</summary>
    public static Switch AddRideSwitch(this Piece piece)
    {
        Switch ride = piece.AddSwitch();
        ride.TurnsOffAfter(RIDE_SECONDS);
        return ride;
    }

    /// <summary>
    /// Adds a place that goes round in a circle, which is seen from the side: it moves to the right in front of the others, and to the left
    /// behind them.
    /// </summary>
    /// <param name="x">Where the place is at first, in pixels from the middle of the circle.</param>
    /// <param name="turning">The place goes round while this is on.</param>
    internal static Piece AddCirclingPlace(this Piece deck, string name, float x, Switch turning)
    {
        const int BEHIND = -1;
        const int IN_FRONT = 1;

        Piece place = deck.AddGroup(name, x);
        SortingGroup depth = place.GetOrAdd<SortingGroup>();
        depth.SortingOrder = IN_FRONT;
        ActionTransform there = Motions.Slide(place, Board.Offset(-2 * x, 0), HALF_TURN_SECONDS, EaseType.EaseInOut);
        ActionTransform back = Motions.SlideHome(place, HALF_TURN_SECONDS, EaseType.EaseInOut);
        turning.Alternates(there, back);

        bool startsToTheRight = x < 0;
        int orderOnTheWayThere = startsToTheRight ? IN_FRONT : BEHIND;
        int orderOnTheWayBack = startsToTheRight ? BEHIND : IN_FRONT;

        // Before each half turn, the place gets the sorting order for that half.
        SetsOrder(turning.TurnedOn.Event, orderOnTheWayThere);
        SetsOrder(back.m_transform.ExecuteEnded!, orderOnTheWayThere);
        SetsOrder(there.m_transform.ExecuteEnded!, orderOnTheWayBack);
        return place;

        void SetsOrder(FrameworkEventBase raised, int order) => raised.WireSet(() => depth.SortingOrder, order);
    }

    /// <summary>Adds a place on which one person, doll or pet stands. The position is that of their feet.</summary>
    internal static void AddRiderPlace(this Piece board, float x, float y) =>
        board.AddFoothold(x, y).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    /// <summary>
    /// Makes a toy roll or glide on for a while where a finger puts it down, with the person on it. It stops earlier where the floor ends.
    /// The toy must have a single socket, and its picture must face left.
    /// </summary>
    /// <param name="sound">Heard while the toy moves.</param>
    /// <param name="wheels">Pictures that turn meanwhile.</param>
    internal static Toy TakesItsRiderAlong(this Toy board, SoundAsset sound, params Piece[] wheels)
    {
        Transform nose = board.AddNose();
        Skateboard skating = board.Root.Add<Skateboard>();
        skating.detection = nose;
        skating.slidingSound = sound;
        skating.goingLeft = true;
        skating.wheels = [.. wheels.Select(wheel => wheel.Transform)];
        board.When(skating.SlideStarted).After(ROLLING_SECONDS).Does(skating.StopSlide);
        return board;
    }
}
