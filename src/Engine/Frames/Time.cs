namespace Engine;

/// <summary>Game time. Every frame lasts exactly as long as the target rate says; time that was lost stays lost.</summary>
public static class Time
{
    private const int DEFAULT_RATE = 30;
    private const float PHYSICS_RATE = 60f;

    // Sums of thirtieths miss a round number of seconds by a hair, which must not cost a frame.
    private const double HAIR = 1e-4;

    private static double _unscaled;

    /// <summary>Frames a second; the host ticks the game this often.</summary>
    public static int TargetFrameRate { get; set => field = value > 0 ? value : DEFAULT_RATE; } = DEFAULT_RATE;

    /// <summary>How fast game time runs; counts from the next frame.</summary>
    public static float Scale { get; set => field = MathF.Max(value, 0); } = 1;

    /// <summary>Seconds of game time; above 0 from the very start, and standing still during a pause.</summary>
    public static float Now => (float)ExactNow;

    public static float UnscaledNow => (float)_unscaled;

    /// <summary>The game time that this frame stands for.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta => 1f / TargetFrameRate;

    /// <summary>How many frames have begun.</summary>
    public static int Frame { get; private set; }

    /// <summary>How many equal physics steps a frame has: as many as come closest to a sixtieth of a second.</summary>
    public static int StepsPerFrame => Math.Max(1, (int)MathF.Round(PHYSICS_RATE / TargetFrameRate));

    public static float FixedStep => UnscaledDelta / StepsPerFrame;

    /// <summary>Seconds in the world outside, which run on through pauses and late frames.</summary>
    public static double RealNow => Clock.Seconds;

    public static DateTime LocalNow => Clock.LocalNow;

    /// <summary>Holds up the whole game, for the rare wait without which no frame can run.</summary>
    public static void Sleep(double seconds) => Clock.Sleep(seconds);

    internal static IClock Clock { get; private set; } = new SystemClock();

    internal static double ExactNow { get; private set; }

    internal static bool HasReached(double gameTime) => ExactNow >= gameTime - HAIR;

    internal static bool HasReachedReal(double realTime) => RealNow >= realTime - HAIR;

    internal static void Reset(IClock clock)
    {
        Clock = clock;
        TargetFrameRate = DEFAULT_RATE;
        Scale = 1;
        Frame = 0;
        ExactNow = _unscaled = Delta = UnscaledDelta;
    }

    internal static void Advance()
    {
        Frame++;
        Delta = UnscaledDelta * Scale;
        ExactNow += (double)Scale / TargetFrameRate;
        _unscaled += 1.0 / TargetFrameRate;
    }
}
