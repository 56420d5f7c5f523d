namespace Content;

/// <summary>Swings, for any frame or branch.</summary>
public static class Swings
{
    private const float DEGREES = 13, SECONDS = 1.2f, PUSH_DEGREES = 16, PUSH_SECONDS = 3;

    /// <summary>Adds a swing that hangs from that point, swings while somebody sits on it, and that a touch pushes.</summary>
    /// <param name="hips">How far below that point the seat is.</param>
    /// <param name="back">Adds the ropes and what is behind the sitter, from that point.</param>
    public static Holder Swing(
        this Piece frame, string name, float x, float y, float hips, Action<Piece> back, Action<Piece>? front = null)
    {
        Piece swing = frame.Thing(name, x, y), swinging = swing.Thing("Swinging"), pushed = swinging.Thing("Pushed");
        back(pushed);
        Holder seat = pushed.Seat(0, hips, width: 160);
        front?.Invoke(pushed);
        pushed.Pressed().Swings(degrees: PUSH_DEGREES, seconds: PUSH_SECONDS).Sounds(Sounds.Playground.SwingCreak);

        Switch taken = swing.Switch().Rocks(swinging, DEGREES, SECONDS);
        seat.Received.TurnsOn(taken);
        seat.Given.Sounds(Sounds.Playground.SwingCreak);
        seat.Emptied.TurnsOff(taken);
        return seat;
    }
}
