using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A roundabout for two people. It turns for a while when somebody sits down, or when it is pulled.</summary>
public static class Roundabouts
{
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
}
