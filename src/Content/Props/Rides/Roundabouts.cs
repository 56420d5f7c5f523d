using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A roundabout for two.</summary>
public static class Roundabouts
{
    private const float HALF_A_TURN = 1.1f; // seconds
    private const float PLACE = 94; // from the pole, at which the two meet

    public static (Holder Left, Holder Right) AddRoundabout(this Stage room, float x, float y)
    {
        Piece roundabout = room.Stand("Roundabout", x, y, shadow: 150).Layers(RoundaboutBase);
        Piece top = roundabout.Put(RoundaboutTop1);
        Piece deck = roundabout.Thing("Deck", 0, -52);
        deck.Put(RoundaboutBarsBack, 0, 52).Hindmost();
        Switch turning = roundabout.RideSwitch().Loops(Sounds.Playground.Swinging)
            .Flickers(top, secondsEach: 0.14f, RoundaboutTop1, RoundaboutTop2, RoundaboutTop3, RoundaboutTop4);

        Holder left = deck.AddCirclingPlace("Left", -PLACE, turning).Seat(0, 0, width: 2 * PLACE);
        Holder right = deck.AddCirclingPlace("Right", PLACE, turning).Seat(0, 0, width: 2 * PLACE);
        left.Given.TurnsOn(turning);
        right.Given.TurnsOn(turning);
        roundabout.Layers(RoundaboutBarFront).Pulled().Sounds(Sounds.Tap.Spin).TurnsOn(turning);
        return (left, right);
    }

    /// <summary>Adds a place that goes round while that is on: seen from the side, to the right in front, and back behind.</summary>
    internal static Piece AddCirclingPlace(this Piece deck, string name, float x, Switch turning)
    {
        const int BEHIND = -1;
        const int IN_FRONT = 1;

        Piece place = deck.Thing(name, x);
        SortingGroup depth = place.GetOrAdd<SortingGroup>();
        depth.SortingOrder = IN_FRONT;
        ActionTransform across = Motions.Slide(place, Board.Offset(-2 * x, 0), HALF_A_TURN, EaseType.EaseInOut);
        ActionTransform home = Motions.Slide(place, Vector2.Zero, HALF_A_TURN, EaseType.EaseInOut);
        turning.Alternates(across, home);

        (int going, int coming) = x < 0 ? (IN_FRONT, BEHIND) : (BEHIND, IN_FRONT);
        turning.TurnedOn.Event.WireSet(() => depth.SortingOrder, going);
        home.m_transform.ExecuteEnded!.WireSet(() => depth.SortingOrder, going);
        across.m_transform.ExecuteEnded!.WireSet(() => depth.SortingOrder, coming);
        return place;
    }
}
