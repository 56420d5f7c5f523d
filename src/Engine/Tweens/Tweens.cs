namespace Engine;

/// <summary>All running tweens, stepped once a frame in the order in which they were made.</summary>
public static class Tweens
{
    // One that is reused leaves a gap here and joins the end again, so that indexes hold during a pass.
    private static readonly List<Tween?> _running = [];

    /// <summary>Runs a number from one value to another and hands each to <paramref name="write"/>.</summary>
    /// <param name="target">What it belongs to, for killing; it ends with it. May be none, or any plain object.</param>
    public static Tween Value(object? target, float from, float to, float seconds, Action<float> write, float delay = 0f) =>
        Value(target, () => from, to, seconds, write, delay);

    /// <summary>The same, from whatever <paramref name="read"/> answers at the first step.</summary>
    public static Tween Value(object? target, Func<float> read, float to, float seconds, Action<float> write, float delay = 0f)
    {
        var number = AnimatedProperties.Number<object?>(_ => read(), (_, value) => write(value));
        return number.Tween(target, AnimatedProperties.Pack(to), seconds, delay);
    }

    /// <summary>A tween that changes nothing and completes after the given time.</summary>
    public static Tween Timer(object? target, float seconds, float delay = 0f) => new TimerTween(target, seconds, delay).Launch();

    /// <summary>Kills the tweens of this very object, not those of its components or children, and says how many.</summary>
    public static int KillTweens(this Object? target, bool complete = false) => KillAll(target, complete);

    /// <inheritdoc cref="KillTweens"/>
    public static int KillAll(object? target, bool complete = false)
    {
        int killed = 0;
        // What the handlers start meanwhile lives on.
        for (int i = 0, count = _running.Count; i < count; i++)
        {
            if (_running[i] is not { } tween || !Belongs(tween, target)) continue;
            tween.Kill(complete);
            killed++;
        }
        return killed;
    }

    /// <summary>Whether a tween of this very object is playing or waiting out its delay.</summary>
    public static bool IsTweening(this Object? target)
    {
        foreach (Tween? tween in _running)
            if (tween is { IsPlaying: true } && Belongs(tween, target)) return true;
        return false;
    }

    internal static T? Find<T>(Predicate<T> match) where T : Tween
    {
        foreach (Tween? tween in _running)
            if (tween is T found && match(found)) return found;
        return null;
    }

    internal static void Add(Tween tween) => _running.Add(tween);

    internal static void Remove(Tween tween)
    {
        for (int i = 0; i < _running.Count; i++)
            if (_running[i] == tween) _running[i] = null;
    }

    internal static void Step()
    {
        // What the handlers start meanwhile waits for the next frame.
        for (int i = 0, count = _running.Count; i < count; i++)
        {
            if (_running[i] is { IsPlaying: true, IsInSequence: false } tween)
                tween.Advance(tween.IsUnscaled ? Time.UnscaledDelta : Time.Delta);
        }
        _running.RemoveAll(static tween => tween is not { IsActive: true, IsInSequence: false });
    }

    private static bool Belongs(Tween tween, object? target) =>
        target is not null && (ReferenceEquals(tween.Target, target) || ReferenceEquals(tween.Owner, target))
        && tween.IsActive && !tween.IsInSequence;

    [WhenGameEnds]
    private static void Forget() => _running.Clear();
}
