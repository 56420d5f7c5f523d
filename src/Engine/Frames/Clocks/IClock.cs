namespace Engine;

/// <summary>Tells the real time. The game reads it through <see cref="Time"/>.</summary>
public interface IClock
{
    /// <summary>Seconds since some moment. They never go back, even if somebody sets the computer's time.</summary>
    double Seconds { get; }

    DateTime LocalNow { get; }

    /// <summary>Returns when that much time has passed.</summary>
    void Sleep(double seconds);
}
