namespace Engine;

/// <summary>
/// The game's time. Every frame counts as equally long, however long it really took: if the computer is too slow, the game is slow too, and
/// nothing jumps.
/// </summary>
public static class Time
{
    private const int DEFAULT_FRAME_RATE = 30;
    private const float PHYSICS_RATE = 60f; // steps per second

    // A thirtieth can't be written exactly as a number, so 30 frames may add up to a little less than a second. Without this tolerance, a
    // wait of one second would then take a frame longer.
    private const double TOLERANCE_SECONDS = 1e-4;

    private static double _exactUnscaledNow;

    /// <summary>How many frames the game has per second. The program runs as many.</summary>
    public static int TargetFrameRate { get; set => field = value > 0 ? value : DEFAULT_FRAME_RATE; } = DEFAULT_FRAME_RATE;

    /// <summary>How fast the game's time passes: 1 is normal, 0 stands still. A change takes effect in the next frame.</summary>
    public static float Scale { get; set => field = MathF.Max(value, 0); } = 1;

    /// <summary>The game time in seconds. It stands still while the game is paused, and is above 0 even in the first frame.</summary>
    public static float Now => (float)ExactNow;

    /// <summary>The game time in seconds as it would be if <see cref="Scale"/> had always been 1.</summary>
    public static float UnscaledNow => (float)_exactUnscaledNow;

    /// <summary>How many seconds of game time this frame takes.</summary>
    public static float Delta { get; private set; }

    /// <summary>How many seconds a frame takes if <see cref="Scale"/> is 1.</summary>
    public static float UnscaledDelta => 1f / TargetFrameRate;

    /// <summary>The number of this frame. The first one is 1.</summary>
    public static int Frame { get; private set; }

    /// <summary>How many steps the physics takes in each frame, so that a step is as close as possible to a sixtieth of a second.</summary>
    public static int StepsPerFrame => Math.Max(1, (int)MathF.Round(PHYSICS_RATE / TargetFrameRate));

    /// <summary>The seconds of one step of the physics.</summary>
    public static float FixedStep => UnscaledDelta / StepsPerFrame;

    /// <summary>Real seconds since some moment. They also pass while the game is paused or slow.</summary>
    public static double RealNow => Clock.Seconds;

    /// <summary>The date and time at the player's home.</summary>
    public static DateTime LocalNow => Clock.LocalNow;

    /// <summary>Halts the whole game. This is only for the rare cases in which no frame can run before something has happened.</summary>
    public static void Sleep(double seconds) => Clock.Sleep(seconds);

    /// <summary>Where the real time comes from. Tests use a <see cref="SimulatedClock"/>.</summary>
    internal static IClock Clock { get; private set; } = new SystemClock();

    /// <summary>The same as <see cref="Now"/>, but without rounding.</summary>
    internal static double ExactNow { get; private set; }

    /// <summary>Whether a moment has come, given in seconds of game time.</summary>
    internal static bool HasReached(double gameTime) => ExactNow >= gameTime - TOLERANCE_SECONDS;

    /// <summary>Whether a moment has come, given in seconds of real time.</summary>
    internal static bool HasReachedReal(double realTime) => RealNow >= realTime - TOLERANCE_SECONDS;

    /// <summary>Sets everything back for a new game.</summary>
    internal static void Reset(IClock clock)
    {
        Clock = clock;
        TargetFrameRate = DEFAULT_FRAME_RATE;
        Scale = 1;
        Frame = 0;
        Delta = UnscaledDelta;
        ExactNow = Delta;
        _exactUnscaledNow = Delta;
    }

    /// <summary>Begins a new frame.</summary>
    internal static void Advance()
    {
        Frame++;
        Delta = UnscaledDelta * Scale;
        ExactNow += (double)Scale / TargetFrameRate;
        _exactUnscaledNow += 1.0 / TargetFrameRate;
    }
}
