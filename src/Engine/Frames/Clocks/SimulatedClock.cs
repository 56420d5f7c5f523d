namespace Engine;

/// <summary>A clock for tests. Its time passes only when <see cref="Advance"/> or <see cref="Sleep"/> is called.</summary>
public sealed class SimulatedClock : IClock
{
    public double Seconds { get; private set; }

    /// <summary>The simulated date and time. The default is a summer morning.</summary>
    public DateTime LocalNow { get; set; } = new(2026, 6, 1, 10, 0, 0, DateTimeKind.Local);

    public void Sleep(double seconds) => Advance(seconds);

    public void Advance(double seconds)
    {
        Seconds += seconds;
        LocalNow = LocalNow.AddSeconds(seconds);
    }
}
