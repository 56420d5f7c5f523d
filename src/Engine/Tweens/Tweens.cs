namespace Engine;

/// <summary>All running tweens. Each frame moves them on, in the order in which they were started.</summary>
public static class Tweens
{
    // A tween that is reused leaves a null at its old index and is added again at the end. Removing it at once would shift the indexes
    // under a loop that is just calling handlers.
    private static readonly List<Tween?> _running = [];

    /// <summary>Starts a tween that calls <paramref name="write"/> in each frame, with a number between two others.</summary>
    /// <param name="target">
    /// The object to which the tween belongs. Killing the object's tweens ends it, and so does destroying the object. May be null, or any
    /// plain object.
    /// </param>
    public static Tween Value(object? target, float from, float to, float seconds, Action<float> write, float delay = 0f) =>
        Value(target, () => from, to, seconds, write, delay);

    /// <summary>Starts a tween of a number whose first value is only known when the delay is over.</summary>
    /// <param name="target">The object to which the tween belongs, or null.</param>
    /// <param name="read">Returns the first value. It is called once, when the delay is over.</param>
    /// <param name="write">Is called in each frame with the present number.</param>
    public static Tween Value(object? target, Func<float> read, float to, float seconds, Action<float> write, float delay = 0f)
    {
        var number = AnimatedProperties.OfNumber<object?>(_ => read(), (_, value) => write(value));
        return number.StartTween(target, AnimatedProperties.ToVector4(to), seconds, delay);
    }

    /// <summary>Starts a tween that changes nothing and completes after the given time.</summary>
    public static Tween Timer(object? target, float seconds, float delay = 0f) => new TimerTween(target, seconds, delay).Launch();

    /// <summary>Ends the tweens of exactly this object. Those of its components and children run on.</summary>
    /// <param name="complete">Whether the tweens jump to their end first, instead of stopping where they are.</param>
    /// <returns>How many tweens have been ended.</returns>
    public static int KillTweens(this Object? target, bool complete = false) => KillAll(target, complete);

    /// <inheritdoc cref="KillTweens"/>
    public static int KillAll(object? target, bool complete = false)
    {
        int killed = 0;
        int count = _running.Count; // tweens that handlers start meanwhile are not killed
        for (int i = 0; i < count; i++)
        {
            if (_running[i] is not { } tween || !BelongsTo(target, tween)) continue;
            tween.Kill(complete);
            killed++;
        }
        return killed;
    }

    /// <summary>Returns whether a tween of exactly this object is playing or waiting for the end of its delay.</summary>
    public static bool IsTweening(this Object? target)
    {
        foreach (Tween? tween in _running)
        {
            if (tween is { IsPlaying: true } && BelongsTo(target, tween)) return true;
        }
        return false;
    }

    /// <summary>Returns the first tween of a type that matches, or null.</summary>
    internal static T? Find<T>(Predicate<T> match) where T : Tween
    {
        foreach (Tween? tween in _running)
        {
            if (tween is T found && match(found)) return found;
        }
        return null;
    }

    internal static void Add(Tween tween) => _running.Add(tween);

    internal static void Remove(Tween tween)
    {
        for (int i = 0; i < _running.Count; i++)
        {
            if (_running[i] == tween) _running[i] = null;
        }
    }

    /// <summary>Moves all tweens on by one frame, and forgets those that have ended.</summary>
    internal static void Step()
    {
        int count = _running.Count; // tweens that handlers start meanwhile wait for the next frame
        for (int i = 0; i < count; i++)
        {
            if (_running[i] is { IsPlaying: true, IsInSequence: false } tween)
                tween.Advance(tween.IsUnscaled ? Time.UnscaledDelta : Time.Delta);
        }
        _running.RemoveAll(static tween => tween is not { IsActive: true, IsInSequence: false });
    }

    private static bool BelongsTo(object? target, Tween tween)
    {
        if (target is null || !tween.IsActive || tween.IsInSequence) return false;
        return ReferenceEquals(tween.Target, target) || ReferenceEquals(tween.Owner, target);
    }

    [WhenGameEnds]
    private static void Forget() => _running.Clear();
}
