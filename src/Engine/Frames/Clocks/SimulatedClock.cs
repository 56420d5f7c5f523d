namespace Engine;

/// <summary>A clock that moves only when it is told to.</summary>
public sealed class SimulatedClock : IClock
{
    public double Seconds { get; private set; }

    public DateTime LocalNow { get; set; } = new(2026, 6, 1, 10, 0, 0, DateTimeKind.Local);

    public void Sleep(double seconds) => Advance(seconds);

    public void Advance(double seconds)
    {
        Seconds += seconds;
        LocalNow = LocalNow.AddSeconds(seconds);
    }
}
