using System.Diagnostics;

namespace Engine;

/// <summary>Time outside the game.</summary>
public interface IClock
{
    /// <summary>Seconds since some moment; they never run backwards.</summary>
    double Seconds { get; }

    DateTime LocalNow { get; }

    /// <summary>Returns when that much time has passed.</summary>
    void Sleep(double seconds);
}

public sealed class SystemClock : IClock
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    public double Seconds => _watch.Elapsed.TotalSeconds;

    public DateTime LocalNow => DateTime.Now;

    public void Sleep(double seconds) => Thread.Sleep(TimeSpan.FromSeconds(seconds));
}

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
