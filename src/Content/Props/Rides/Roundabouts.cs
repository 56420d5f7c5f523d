using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A roundabout for two people. It turns for a while when somebody sits down, or when it is pulled.</summary>
public static class Roundabouts
{
    private const float HALF_TURN_SECONDS = 1.1f;
    private const float SEAT_DISTANCE = 94; // pixels from the pole in the middle
    private const float DECK_HEIGHT = 52; // pixels

    /// <summary>Adds the roundabout by the middle of its foot.</summary>
    /// <returns>The two seats.</returns>
    public static (Holder Left, Holder Right) AddRoundabout(this Stage room, float x, float y)
    {
        Piece roundabout = room.AddFurniture("Roundabout", x, y, shadowRadius: 150).Layers(RoundaboutBase);
        Piece top = roundabout.Put(RoundaboutTop1);
        Piece deck = roundabout.AddGroup("Deck", 0, -DECK_HEIGHT);
        deck.Put(RoundaboutBarsBack, 0, DECK_HEIGHT).MovedToBack();
        Switch turning = roundabout.AddRideSwitch().Loops(Sounds.Playground.Swinging)
            .Animates(top, secondsEach: 0.14f, RoundaboutTop1, RoundaboutTop2, RoundaboutTop3, RoundaboutTop4);

        // Each seat takes people who are let go anywhere from the pole to the rim.
        Holder left = deck.AddCirclingPlace("Left", -SEAT_DISTANCE, turning).AddSeat(0, 0, width: 2 * SEAT_DISTANCE);
        Holder right = deck.AddCirclingPlace("Right", SEAT_DISTANCE, turning).AddSeat(0, 0, width: 2 * SEAT_DISTANCE);
        left.GivenByFinger.TurnsOn(turning);
        right.GivenByFinger.TurnsOn(turning);
        roundabout.Layers(RoundaboutBarFront).Pulled().Sounds(Sounds.Tap.Spin).TurnsOn(turning);
        return (left, right);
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
        ActionTransform back = Motions.Slide(place, Vector2.Zero, HALF_TURN_SECONDS, EaseType.EaseInOut);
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
}
