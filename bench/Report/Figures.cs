namespace Bench;

/// <summary>What was measured, as it is to be printed, by names such as "PhysicsBench.TickAtRest".</summary>
internal sealed class Figures : Dictionary<string, string>
{
    public void Add(Figures more)
    {
        foreach ((string name, string figure) in more) this[name] = figure;
    }
}
