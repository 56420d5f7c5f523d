namespace Engine;

/// <summary>
/// What a routine yields to wait. It may also yield an <see cref="Operation"/>, another <see cref="Routine"/>, or an
/// enumerator to run in line. A wait can be kept and yielded again.
/// </summary>
[NotSaved]
public sealed class Wait
{
    private const int MOST_REMEMBERED = 256;

    // Flip-books and the like wait the same time again and again, and should leave no garbage.
    private static readonly Dictionary<float, Wait> _remembered = new(MOST_REMEMBERED);

    internal Wait(WaitKind kind, float seconds = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Duration = seconds;
        Condition = condition;
    }

    public static Wait NextFrame { get; } = new(WaitKind.Frame);

    /// <summary>Until the picture of this frame is drawn; from there, until that of the next.</summary>
    public static Wait EndOfFrame { get; } = new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }

    internal float Duration { get; set; }

    internal Func<bool>? Condition { get; }

    /// <summary>Seconds of game time, and at least until the next frame.</summary>
    /// <remarks>An endless routine that waits another time in each round keeps a <see cref="VaryingWait"/>.</remarks>
    public static Wait Seconds(float seconds)
    {
        if (_remembered.TryGetValue(seconds, out Wait? known)) return known;
        if (_remembered.Count == MOST_REMEMBERED) _remembered.Clear();
        return _remembered[seconds] = new Wait(WaitKind.GameTime, seconds);
    }

    /// <summary>Seconds of the world outside, and at least until the next frame.</summary>
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealTime, seconds);

    /// <summary>Asks once a frame, from the next one on.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);

    [WhenGameEnds]
    private static void Forget() => _remembered.Clear();
}

internal enum WaitKind { Frame, EndOfFrame, GameTime, RealTime, Condition }
