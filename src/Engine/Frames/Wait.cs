namespace Engine;

/// <summary>
/// What a routine yields to wait. It may also yield an <see cref="Operation"/>, another <see cref="Routine"/>, or an
/// enumerator to run in line. A wait can be kept and yielded again.
/// </summary>
[NotSaved]
public sealed class Wait
{
    // Flip-books and the like wait the same time again and again, and should leave no garbage.
    private static readonly Wait?[] _recent = new Wait?[61];

    private Wait(WaitKind kind, float seconds = 0, Func<bool>? condition = null) =>
        (Kind, Duration, Condition) = (kind, seconds, condition);

    public static Wait NextFrame { get; } = new(WaitKind.Frame);

    /// <summary>Until the picture of this frame is drawn; from there, until that of the next.</summary>
    public static Wait EndOfFrame { get; } = new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal Func<bool>? Condition { get; }

    /// <summary>Seconds of game time, and at least until the next frame.</summary>
    public static Wait Seconds(float seconds)
    {
        ref Wait? recent = ref _recent[BitConverter.SingleToUInt32Bits(seconds) % _recent.Length];
        return recent?.Duration == seconds ? recent : recent = new Wait(WaitKind.GameTime, seconds);
    }

    /// <summary>Seconds of the world outside, and at least until the next frame.</summary>
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealTime, seconds);

    /// <summary>Asks once a frame, from the next one on.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);
}

internal enum WaitKind { Frame, EndOfFrame, GameTime, RealTime, Condition }
