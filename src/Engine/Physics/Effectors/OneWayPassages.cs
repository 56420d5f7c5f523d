namespace Engine;

/// <summary>
/// Decides what a one-way platform lets through. It remembers what is passing a platform, so that a thing that has begun to pass
/// isn't stopped half way.
/// </summary>
internal sealed class OneWayPassages
{
    // The keys of platforms and of what is passing them, in this physics step and in the one before.
    private HashSet<(int, int)> _passing = [];
    private HashSet<(int, int)> _passingBefore = [];

    public void NextStep()
    {
        (_passing, _passingBefore) = (_passingBefore, _passing);
        _passing.Clear();
    }

    /// <summary>Returns whether another collider passes through a platform in this step.</summary>
    /// <param name="surface">The collider of the platform.</param>
    /// <param name="outwards">The direction from the platform to the other collider.</param>
    public bool LetsThrough(PlatformEffector2D platform, Collider2D surface, Collider2D other, Vector2 outwards)
    {
        if (!platform.UseOneWay) return false;
        Object traveller = platform.UseOneWayGrouping && other.AttachedBody is { } body ? body : other;
        var key = ContactPair.KeyOf(surface, traveller);
        var isAlreadyPassing = _passingBefore.Contains(key) || _passing.Contains(key);
        if (platform.IsSolidTowards(outwards) && !isAlreadyPassing) return false;
        _passing.Add(key);
        return true;
    }
}
