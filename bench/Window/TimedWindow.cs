using System.Diagnostics;
using Content;
using Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>What one tick has cost on the game's thread, until the frame was ready to be shown.</summary>
/// <param name="Computing">The processor time in milliseconds.</param>
/// <param name="Lasting">The time by the clock in milliseconds. It includes waiting, such as for the disk.</param>
/// <param name="Bytes">The memory that was allocated.</param>
internal readonly record struct TickCost(double Computing, double Lasting, long Bytes);

/// <summary>Runs the whole game in its window, with an empty save folder, and measures every tick.</summary>
internal sealed class TimedWindow : IDisposable
{
    public static readonly IntVector2 Size = new(1365, 768);

    private readonly TemporaryFolder _saves = new();
    private readonly GameWindow _window = new(Size);
    private readonly RaylibGraphics _graphics = new();
    private readonly TickPacer _pacer = new();
    private readonly Housekeeper _housekeeper = new();
    private readonly Game _game;

    // There are no speakers, but the sounds are mixed nevertheless, because those that play take memory.
    private readonly Mixer _mixer = new();
    private readonly float[] _tenMillisecondsOfSound = new float[Mixer.FREQUENCY / 100 * Mixer.CHANNELS];

    public TimedWindow()
    {
        _window.UpdateScreenSize();
        _game = new Game(GamePlaces.SetupSavingIn(_saves) with { Graphics = _graphics, Mixer = _mixer, Seed = 1 });
        _ = Sounds.WarmUp();
        PictureLoader.PrepareLoadedScenes();
        HeadStart.WarmUpCode();
    }

    /// <summary>Waits until the next tick is due, as the real game does, and runs it.</summary>
    public TickCost Tick()
    {
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, _pacer.SecondsLeft(Time.RealNow))));
        _pacer.BeginTick(Time.RealNow, Time.TargetFrameRate);
        return TickAtOnce();
    }

    /// <summary>Runs a tick without waiting.</summary>
    public TickCost TickAtOnce()
    {
        Raylib.BeginDrawing();
        double computingBefore = ThreadTime.Milliseconds;
        long start = Stopwatch.GetTimestamp();
        long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        _game.Tick();
        var cost = new TickCost(
            Computing: ThreadTime.Milliseconds - computingBefore,
            Lasting: Stopwatch.GetElapsedTime(start).TotalMilliseconds,
            Bytes: GC.GetAllocatedBytesForCurrentThread() - bytesBefore);
        Raylib.EndDrawing();
        _housekeeper.Tick();
        _mixer.Fill(_tenMillisecondsOfSound);
        return cost;
    }

    public void Dispose()
    {
        _game.Dispose();
        _graphics.Dispose();
        _window.Dispose();
        _saves.Dispose();
    }
}
