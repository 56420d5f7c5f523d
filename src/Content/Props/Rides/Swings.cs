using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>Playground swings in a frame, and swings that hang from a branch or anything else.</summary>
public static class Swings
{
    // While somebody sits on a swing.
    private const float SWINGING_DEGREES = 15; // to either side
    private const float SWINGING_SECONDS = 1.2f; // from one side to the other

    // After a push by a finger.
    private const float PUSH_DEGREES = 16;
    private const float PUSH_SECONDS = 3;

    // The board turns against the ropes from which it hangs, and so stays level.
    private const int WITH_ROPES = 1;
    private const int AGAINST_ROPES = -1;

    /// <summary>Adds a frame with a plain swing and a bucket swing, which keeps small children from falling off.</summary>
    /// <returns>The two seats.</returns>
    public static (Holder Plain, Holder Bucket) AddSwings(this Stage room, float x, float y)
    {
        Piece frame = room.AddFurniture("Swings", x, y).CastsShadow(radiusX: 280, radiusY: 12).Layers(SwingsFrame)
            .AddSnowOnEdge(left: -230, right: 230, y: -406);
        frame.WobblesWhenPressed(Sounds.Tap.Metal);
        Holder plain = frame.AddSwing("Left swing", -108, -388, SwingChain, ropeDistance: 88, board =>
            board.Layers(SwingSeat).AddSeat(0, -6, width: 160));
        Holder bucket = frame.AddSwing("Bucket swing", 108, -388, SwingChain, ropeDistance: 88, board =>
        {
            board.Put(SwingBucketBack, 0, 44);
            Holder seat = board.AddSeat(0, 30, width: 160);
            board.Put(SwingBucketFront, 0, 44);
            return seat;
        });
        return (plain, bucket);
    }

    /// <summary>
    /// Adds a swing. It swings while somebody sits on it, and when a finger pushes it. The position is that of the middle between the upper
    /// ends of its ropes.
    /// </summary>
    /// <param name="rope">
    /// The picture of a rope, with the pivot at its hook. The rope reaches above the hook as far as it reaches below the board.
    /// </param>
    /// <param name="ropeDistance">Distance from one rope to the other, in pixels.</param>
    /// <param name="addBoard">Adds the board to the piece between the lower ends of the ropes, and returns its seat.</param>
    /// <returns>The seat.</returns>
    public static Holder AddSwing(
        this Piece frame, string name, float x, float y, Picture rope, float ropeDistance, Func<Piece, Holder> addBoard)
    {
        float ropeLength = -Board.Pixels(rope.DrawnArea.Min.Y + rope.DrawnArea.Max.Y); // from the hook to the board
        Piece swing = frame.AddGroup(name, x, y);
        Switch isTaken = swing.AddSwitch();

        // Each rope turns on its own hook. The board hangs from a point between the hooks, and moves like the ropes.
        Piece leftRope = swing.AddHinge("Left rope", -ropeDistance / 2, 0, isTaken, WITH_ROPES);
        leftRope.Put(rope);
        Piece rightRope = swing.AddHinge("Right rope", ropeDistance / 2, 0, isTaken, WITH_ROPES);
        rightRope.Put(rope);
        Piece middle = swing.AddHinge("Middle", 0, 0, isTaken, WITH_ROPES);
        Piece board = middle.AddHinge("Board", 0, ropeLength, isTaken, AGAINST_ROPES);
        Holder seat = addBoard(board);

        // A finger can push the swing anywhere between its ropes, and at the board.
        float height = -Board.Pixels(middle.Outline.Min.Y);
        middle.TouchArea(0, height / 2, ropeDistance + Board.FINGER_SIZE, height);
        Moment push = middle.Pulled().Sounds(Sounds.Playground.SwingCreak);
        foreach (Piece part in new Piece[] { leftRope, rightRope, middle }) push.Swings(part, WITH_ROPES * PUSH_DEGREES, PUSH_SECONDS);
        push.Swings(board, AGAINST_ROPES * PUSH_DEGREES, PUSH_SECONDS);

        seat.TurnsOnWhileFull(isTaken).GivenByFinger.Sounds(Sounds.Playground.SwingCreak);
        return seat;
    }

    /// <summary>
    /// Adds a point about which a part of a swing turns. It consists of two objects: the outer one swings while somebody sits on the swing,
    /// and the inner one after a push.
    /// </summary>
    /// <param name="isTaken">On while somebody sits on the swing.</param>
    /// <param name="direction">Whether the part turns <see cref="WITH_ROPES"/> or <see cref="AGAINST_ROPES"/>.</param>
    /// <returns>The inner object.</returns>
    private static Piece AddHinge(this Piece parent, string name, float x, float y, Switch isTaken, int direction)
    {
        Piece swinging = parent.AddGroup(name, x, y);
        Piece pushed = swinging.AddGroup("Pushed");
        isTaken.Rocks(swinging, direction * SWINGING_DEGREES, SWINGING_SECONDS);
        return pushed;
    }
}
