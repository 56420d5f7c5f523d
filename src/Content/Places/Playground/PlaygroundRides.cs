using Framework.Actions;
using static Content.Pictures.Playground;

namespace Content;

/// <summary>What moves under whoever is put on it: swings, spring riders, roundabout and trampoline.</summary>
internal static class PlaygroundRides
{
    private const float A_RIDE = 9, HALF_A_TURN = 1.1f; // seconds

    public static void AddSwings(this Stage room, float x, float y)
    {
        Piece frame = room.Stand("Swings", x, y).Shadow(280, 12).Layers(SwingsFrame).SnowCap(-230, 230, -406);
        frame.Answers(Sounds.Tap.Metal);
        frame.Swing("Left swing", -108, -388, SwingChain, apart: 88, board => board.Layers(SwingSeat).Seat(0, -6, width: 160))
            .Person(Cast.Ada);
        frame.Swing("Bucket swing", 108, -388, SwingChain, apart: 88, bucket =>
        {
            bucket.Put(SwingBucketBack, 0, 44);
            Holder seat = bucket.Seat(0, 30, width: 160);
            bucket.Put(SwingBucketFront, 0, 44);
            return seat;
        });
    }

    public static Holder AddSpringRider(
        this Stage room, string name, float x, float y, Picture back, Picture front, SoundAsset call)
    {
        Piece rider = room.Stand(name, x, y, shadow: 150), rocking = rider.Thing("Rocking", 0, -6);
        Piece animal = rocking.Thing("Animal", 0, 6).Layers(Spring);
        animal.Put(back, 0, -42);
        Holder saddle = animal.Seat(-12, -108, width: 190);
        animal.Put(front, 0, -42);
        animal.Pressed().Swings(degrees: 16, seconds: 1.6f).Sounds(call).Sounds(Sounds.Tap.Spring);

        Switch riding = rider.Ride().Rocks(rocking, degrees: 11, seconds: 0.45f);
        saddle.Given.Sounds(call).TurnsOn(riding);
        saddle.Emptied.TurnsOff(riding);
        return saddle;
    }

    public static void AddRoundabout(this Stage room, float x, float y)
    {
        Piece roundabout = room.Stand("Roundabout", x, y, shadow: 150).Layers(RoundaboutBase);
        Piece top = roundabout.Put(RoundaboutTop1), deck = roundabout.Thing("Deck", 0, -52);
        deck.Put(RoundaboutBarsBack, 0, 52).Hindmost();
        Switch turning = roundabout.Ride().Loops(Sounds.Playground.Swinging)
            .Flickers(top, secondsEach: 0.14f, RoundaboutTop1, RoundaboutTop2, RoundaboutTop3, RoundaboutTop4);

        deck.AddCirclingSeat("Left", -112, turning).Toy(Icons.TeddyBear, Stuff.Plush, high: 76).Doll();
        deck.AddCirclingSeat("Right", 112, turning);
        roundabout.Layers(RoundaboutBarFront).Pressed().Sounds(Sounds.Tap.Spin).TurnsOn(turning);
    }

    /// <summary>Each bounce goes a little to the right, so that everybody gets off in the end.</summary>
    public static void AddTrampoline(this Stage room, float x, float y)
    {
        Piece trampoline = room.Stand("Trampoline", x, y, shadow: 180).Layers(TrampolineRest);
        Piece pressed = trampoline.Put(TrampolinePressed);
        FrameworkEvent bounce = trampoline.Shelf(-160, 160, -86).Throws(upwards: 9, sideways: 0.5f);

        Switch stretched = trampoline.Layers(TrampolineFront).Switch().Shows(pressed);
        stretched.TurnedOn.Sounds(Sounds.Playground.Trampoline).After(0.15f).TurnsOff(stretched);
        trampoline.Pressed().TurnsOn(stretched);
        trampoline.When(bounce).TurnsOn(stretched);
    }

    /// <summary>A switch that goes off by itself when the ride is over.</summary>
    public static Switch Ride(this Piece piece)
    {
        Switch ride = piece.Switch();
        ride.TurnedOn.After(A_RIDE).TurnsOff(ride);
        return ride;
    }

    // Seen from the side, it goes to the right in front, and back behind.
    private static Holder AddCirclingSeat(this Piece deck, string name, float x, Switch turning)
    {
        const int BEHIND = -1, IN_FRONT = 1;

        Piece place = deck.Thing(name, x);
        SortingGroup depth = place.Own<SortingGroup>();
        depth.SortingOrder = IN_FRONT;
        ActionTransform across = Motions.Slide(place, Board.Offset(-2 * x, 0), HALF_A_TURN, EaseType.EaseInOut);
        ActionTransform home = Motions.Slide(place, Vector2.Zero, HALF_A_TURN, EaseType.EaseInOut);
        turning.Alternates(across, home);

        (int going, int coming) = x < 0 ? (IN_FRONT, BEHIND) : (BEHIND, IN_FRONT);
        turning.TurnedOn.Event.WireSet(() => depth.SortingOrder, going);
        home.m_transform.ExecuteEnded!.WireSet(() => depth.SortingOrder, going);
        across.m_transform.ExecuteEnded!.WireSet(() => depth.SortingOrder, coming);

        Holder seat = place.Seat(0, 0, width: 150);
        seat.Given.TurnsOn(turning);
        return seat;
    }
}
