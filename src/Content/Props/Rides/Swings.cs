using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>Adds playground swings in a frame, and swings that hang from a branch or anything else.</summary>
public static class Swings
{
    // While somebody sits on it.
    private const float SWINGING_DEGREES = 15; // to either side
    private const float SWINGING_SECONDS = 1.2f; // from one side to the other

    // After a push by a finger.
    private const float PUSH_DEGREES = 16;
    private const float PUSH_SECONDS = 3;

    /// <summary>Adds a frame with a plain swing and a bucket swing, which keeps small children from falling off.</summary>
    /// <returns>The two seats.</returns>
    public static (Holder Plain, Holder Bucket) AddSwings(this Stage room, float x, float y)
    {
        Piece frame = room.AddFurniture("Swings", x, y).CastsShadow(radiusX: 280, radiusY: 12).Layers(SwingsFrame)
            .AddSnowCap(left: -230, right: 230, y: -406);
        frame.WobblesWhenPressed(Sounds.Tap.Metal);
        Holder plain = frame.AddSwing("Left swing", -108, -388, SwingChain, apart: 88, board =>
            board.Layers(SwingSeat).AddSeat(0, -6, width: 160));
        Holder bucket = frame.AddSwing("Bucket swing", 108, -388, SwingChain, apart: 88, board =>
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
    /// <param name="rope">The picture of a rope, with the pivot at its upper end.</param>
    /// <param name="apart">Distance from one rope to the other, in pixels.</param>
    /// <param name="addBoard">Adds the board to the piece between the lower ends of the ropes, and returns its seat.</param>
    /// <returns>The seat.</returns>
    public static Holder AddSwing(
        this Piece frame, string name, float x, float y, Picture rope, float apart, Func<Piece, Holder> addBoard)
    {
        float ropeLength = -Board.Pixels(rope.DrawnArea.Min.Y + rope.DrawnArea.Max.Y);
        Piece swing = frame.AddGroup(name, x, y);
        Switch isTaken = swing.AddSwitch();
        List<(Piece Part, int Direction)> pushedParts = [];

        // Each rope turns on its own hook, and the board turns against them, so that it stays level.
        AddHinge(swing, "Left rope", -apart / 2, 0).Put(rope);
        AddHinge(swing, "Right rope", apart / 2, 0).Put(rope);
        Piece middle = AddHinge(swing, "Middle", 0, 0);
        Holder seat = addBoard(AddHinge(middle, "Board", 0, ropeLength, direction: -1));

        // A finger can push the swing anywhere between its ropes, and at the board.
        float height = -Board.Pixels(middle.Outline.Min.Y);
        Moment push = middle.TouchArea(0, height / 2, apart + Board.FINGER_SIZE, height).Pulled().Sounds(Sounds.Playground.SwingCreak);
        foreach ((Piece part, int direction) in pushedParts) push.Swings(part, direction * PUSH_DEGREES, PUSH_SECONDS);

        seat.TurnsOnWhileFull(isTaken).GivenByFinger.Sounds(Sounds.Playground.SwingCreak);
        return seat;

        // Adds a point about which a part turns. It consists of two objects, because a push is added to the swinging.
        Piece AddHinge(Piece parent, string part, float hingeX, float hingeY, int direction = 1)
        {
            Piece swinging = parent.AddGroup(part, hingeX, hingeY);
            Piece pushed = swinging.AddGroup("Pushed");
            isTaken.Rocks(swinging, direction * SWINGING_DEGREES, SWINGING_SECONDS);
            pushedParts.Add((pushed, direction));
            return pushed;
        }
    }
}
