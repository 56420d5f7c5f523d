namespace Bench;

/// <summary>The results of the measurements as text, such as "62.2 µs, 0 B", by names such as "PhysicsBench.TickAtRest".</summary>
internal sealed class Figures : Dictionary<string, string>
{
    public void Add(Figures more)
    {
        foreach ((string name, string figure) in more) this[name] = figure;
    }
}
