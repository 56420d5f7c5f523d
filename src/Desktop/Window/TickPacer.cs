namespace Desktop;

/// <summary>
/// Says when the next tick is due. A tick that is a little late doesn't delay the next one. After a longer delay the rhythm starts anew,
/// and the ticks that were missed are left out.
/// </summary>
public sealed class TickPacer
{
    private double _nextTick; // in seconds, on the clock of the "now" that the methods are given

    public double SecondsLeft(double now) => _nextTick - now;

    /// <summary>Notes that a tick begins now, and sets when the next one is due.</summary>
    public void BeginTick(double now, int ticksPerSecond)
    {
        var interval = 1.0 / ticksPerSecond;
        var isOnTime = now - _nextTick < interval / 2;
        _nextTick = (isOnTime ? _nextTick : now) + interval;
    }
}
