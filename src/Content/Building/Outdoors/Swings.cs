namespace Content;

/// <summary>Swings, for any frame or branch.</summary>
public static class Swings
{
    private const float DEGREES = 15, SECONDS = 1.2f, PUSH_DEGREES = 16, PUSH_SECONDS = 3;

    /// <summary>
    /// Adds a swing that hangs from both sides of that point, swings while somebody sits on it, and that a touch pushes.
    /// </summary>
    /// <param name="rope">It hangs from its pivot.</param>
    /// <param name="apart">From one rope to the other.</param>
    /// <param name="board">Adds the seat and its pictures, from the middle between the ropes' ends.</param>
    public static Holder Swing(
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
        Moment push = middle.TouchArea(0, reach / 2, apart + Board.FINGER, reach).Pressed().Sounds(Sounds.Playground.SwingCreak);
        foreach ((Piece part, int way) in hinges) push.Swings(part, way * PUSH_DEGREES, PUSH_SECONDS);

        seat.Works(taken).Given.Sounds(Sounds.Playground.SwingCreak);
        return seat;

        Piece Hinge(Piece holder, string part, float atX, float atY, int way = 1)
        {
            Piece swinging = holder.Thing(part, atX, atY), pushed = swinging.Thing("Pushed");
            taken.Rocks(swinging, way * DEGREES, SECONDS);
            hinges.Add((pushed, way));
            return pushed;
        }
    }
}
