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
