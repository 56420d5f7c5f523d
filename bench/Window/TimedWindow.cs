using System.Diagnostics;
using Content;
using Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>What one tick cost the game's thread, in milliseconds, up to where the driver is told to show the frame.</summary>
internal readonly record struct TickCost(double Computing, double Lasting, long Bytes);

/// <summary>The whole game in its window, on an empty save folder, with every tick timed.</summary>
internal sealed class TimedWindow : IDisposable
{
    public static readonly IntVector2 Size = new(1365, 768);

    private readonly TemporaryFolder _saves = new();
    private readonly GameWindow _window = new(Size);
    private readonly RaylibGraphics _graphics = new();
    private readonly TickPacer _pacer = new();
    private readonly Housekeeper _housekeeper = new();
    private readonly Mixer _mixer = new(); // in place of speakers: the sounds that are heard count as memory
    private readonly float[] _heard = new float[Mixer.FREQUENCY / 100 * Mixer.CHANNELS];
    private readonly Game _game;

    public TimedWindow()
    {
        _window.UpdateScreenSize();
        _game = new Game(GamePlaces.SetupSavingIn(_saves) with { Graphics = _graphics, Mixer = _mixer, Seed = 1 });
        _ = Sounds.WarmUp();
        PictureLoader.PrepareLoadedScenes();
        HeadStart.WarmUpCode();
    }

    /// <summary>A tick when it is due.</summary>
    public TickCost Tick()
    {
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, _pacer.SecondsLeft(Time.RealNow))));
        _pacer.BeginTick(Time.RealNow, Time.TargetFrameRate);
        return TickAtOnce();
    }

    public TickCost TickAtOnce()
    {
        Raylib.BeginDrawing();
        double computed = ThreadTime.Milliseconds;
        long began = Stopwatch.GetTimestamp();
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        _game.Tick();
        var cost = new TickCost(ThreadTime.Milliseconds - computed, Stopwatch.GetElapsedTime(began).TotalMilliseconds,
            GC.GetAllocatedBytesForCurrentThread() - bytes);
        Raylib.EndDrawing();
        _housekeeper.Tick();
        _mixer.Fill(_heard);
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
