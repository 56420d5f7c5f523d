using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>Swings in their frame, or for any branch.</summary>
public static class Swings
{
    private const float DEGREES = 15;
    private const float SECONDS = 1.2f;
    private const float PUSH_DEGREES = 16;
    private const float PUSH_SECONDS = 3;

    /// <summary>Adds a frame with a plain swing, and one for the smallest.</summary>
    public static (Holder Plain, Holder Bucket) AddSwings(this Stage room, float x, float y)
    {
        Piece frame = room.Stand("Swings", x, y).Shadow(280, 12).Layers(SwingsFrame).SnowCap(-230, 230, -406);
        frame.Answers(Sounds.Tap.Metal);
        Holder plain = frame.AddSwing("Left swing", -108, -388, SwingChain, apart: 88, board =>
            board.Layers(SwingSeat).Seat(0, -6, width: 160));
        Holder bucket = frame.AddSwing("Bucket swing", 108, -388, SwingChain, apart: 88, board =>
        {
            board.Put(SwingBucketBack, 0, 44);
            Holder seat = board.Seat(0, 30, width: 160);
            board.Put(SwingBucketFront, 0, 44);
            return seat;
        });
        return (plain, bucket);
    }

    /// <summary>
    /// Adds a swing that hangs from both sides of that point, swings while somebody sits on it, and that a touch pushes.
    /// </summary>
    /// <param name="rope">It hangs from its pivot.</param>
    /// <param name="apart">From one rope to the other.</param>
    /// <param name="board">Adds the seat and its pictures, from the middle between the ropes' ends.</param>
    public static Holder AddSwing(
        this Piece frame, string name, float x, float y, Picture rope, float apart, Func<Piece, Holder> board)
    {
        float length = -Board.Pixels(rope.DrawnArea.Min.Y + rope.DrawnArea.Max.Y);
        Piece swing = frame.Thing(name, x, y);
        Switch taken = swing.Switch();
        List<(Piece Part, int Way)> hinges = [];

        // Each rope turns on its own hook, and the board turns against them, so that it stays level.
        Hinge(swing, "Left rope", -apart / 2, 0).Put(rope);
        Hinge(swing, "Right rope", apart / 2, 0).Put(rope);
        Piece middle = Hinge(swing, "Middle", 0, 0);
        Holder seat = board(Hinge(middle, "Board", 0, length, way: -1));

        float reach = -Board.Pixels(middle.Outline.Min.Y);
        Moment push = middle.TouchArea(0, reach / 2, apart + Board.FINGER_SIZE, reach).Pulled().Sounds(Sounds.Playground.SwingCreak);
        foreach ((Piece part, int way) in hinges) push.Swings(part, way * PUSH_DEGREES, PUSH_SECONDS);

        seat.TurnsOnWhileFull(taken).GivenByFinger.Sounds(Sounds.Playground.SwingCreak);
        return seat;

        Piece Hinge(Piece holder, string part, float atX, float atY, int way = 1)
        {
            Piece swinging = holder.Thing(part, atX, atY);
            Piece pushed = swinging.Thing("Pushed");
            taken.Rocks(swinging, way * DEGREES, SECONDS);
            hinges.Add((pushed, way));
            return pushed;
        }
    }
}
