namespace Engine;

/// <summary>Remembers what is on its way through a one-way platform, so that it isn't caught half way.</summary>
internal sealed class OneWayPassages
{
    private HashSet<(int, int)> _now = [];
    private HashSet<(int, int)> _before = [];

    public void NextStep()
    {
        (_now, _before) = (_before, _now);
        _now.Clear();
    }

    public bool LetsThrough(PlatformEffector2D platform, Collider2D surface, Collider2D other, Vector2 outwards)
    {
        if (!platform.UseOneWay) return false;
        Object traveller = platform.UseOneWayGrouping && other.AttachedBody is { } body ? body : other;
        var key = ContactPair.KeyOf(surface, traveller);
        if (platform.IsSolidTowards(outwards) && !_before.Contains(key) && !_now.Contains(key)) return false;
        _now.Add(key);
        return true;
    }
}
