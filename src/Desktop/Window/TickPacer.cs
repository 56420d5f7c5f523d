namespace Desktop;

/// <summary>Says when the next tick is due. Ticks keep their beat, and time that was lost is never made up.</summary>
public sealed class TickPacer
{
    private double _due;

    public double SecondsLeft(double now) => _due - now;

    /// <summary>A tick begins.</summary>
    public void Ticked(double now, int ticksPerSecond)
    {
        var interval = 1.0 / ticksPerSecond;
        var keptBeat = now - _due < interval / 2;
        _due = (keptBeat ? _due : now) + interval;
    }
}
