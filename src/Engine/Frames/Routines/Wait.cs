namespace Engine;

/// <summary>
/// What the code of a <see cref="Routine"/> yields to wait, as in <c>yield return Wait.Seconds(2)</c>. It can also yield an
/// <see cref="Operation"/> or another routine, to wait for their end, or an iterator, to run it before it goes on.
/// </summary>
[NotSaved]
public sealed class Wait
{
    private const int MAX_CACHED_WAITS = 256;

    // Waits by their seconds. Many routines wait the same time again and again, and shouldn't allocate a new object for each.
    private static readonly Dictionary<float, Wait> _cache = new(MAX_CACHED_WAITS);

    internal Wait(WaitKind kind, float seconds = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Duration = seconds;
        Condition = condition;
    }

    public static Wait NextFrame { get; } = new(WaitKind.Frame);

    /// <summary>
    /// Waits until the picture of this frame has been drawn. A routine that yields this at the end of a frame waits for the end of the next
    /// one.
    /// </summary>
    public static Wait EndOfFrame { get; } = new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }

    internal float Duration { get; set; } // seconds

    internal Func<bool>? Condition { get; }

    /// <summary>Waits some seconds of game time, but at least until the next frame.</summary>
    /// <remarks>An endless routine that waits a different time in each round should use a <see cref="VaryingWait"/>.</remarks>
    public static Wait Seconds(float seconds)
    {
        if (_cache.TryGetValue(seconds, out Wait? cached)) return cached;
        if (_cache.Count == MAX_CACHED_WAITS) _cache.Clear();
        var wait = new Wait(WaitKind.GameTime, seconds);
        _cache[seconds] = wait;
        return wait;
    }

    /// <summary>Waits some seconds of real time, but at least until the next frame.</summary>
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealTime, seconds);

    /// <summary>Waits until the condition is true. It is checked once in each frame, and first in the next one.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);

    [WhenGameEnds]
    private static void Reset() => _cache.Clear();
}

internal enum WaitKind { Frame, EndOfFrame, GameTime, RealTime, Condition }
