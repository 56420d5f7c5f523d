/*
 * Ticks the real game, built with a fixed seed and a simulated clock on a temporary save folder.
 * The setup runs a fixed number of ticks, throws unless the street is then the current room,
 * changes the time of day and the weather, and settles again. The benchmarks then time single
 * ticks from that state, and the cleanup disposes the game before it deletes the folder.
 */
using BenchmarkDotNet.Attributes;
using Content;
using Framework.Core;
using Framework.Core.Managers;

namespace Bench;

/// <summary>A tick, without drawing, of the game's own street in the rain at night.</summary>
[MemoryDiagnoser]
public class StreetBench
{
    private const int TICKS_TO_SETTLE = 1800; // the puddles have grown by then

    private DirectoryInfo _saves = null!;
    private Game _game = null!;
    private FlatLightController _light = null!;

    [GlobalSetup]
    public void LetItRain()
    {
        _saves = Directory.CreateTempSubdirectory();
        var folders = new AppFolders(_saves.FullName);
        folders.Create(new LocalFileSystem());
        _game = new Game(GameContent.GoingOnTo(Street.Definition) with
        {
            Seed = 1,
            Clock = new SimulatedClock(),
            Platform = new LocalPlatform(folders),
        });
        Settle();
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom != Street.Definition.Value)
            throw new InvalidOperationException("The game did not get to the street.");

        EnvironmentManager sky = ManagerRunner.Find<EnvironmentManager>()!;
        _light = sky.flatLightManager!;
        sky.SwapDayTime();
        sky.StartNextWeather();
        Settle();
    }

    [GlobalCleanup]
    public void Quit()
    {
        _game.Dispose();
        _saves.Delete(recursive: true);
    }

    [Benchmark]
    public void TickAtRestAtNight() => _game.Tick();

    [Benchmark]
    public void TickWhileNightFalls()
    {
        // Only at 1 does the dusk start over. Any lower value stays, so the change runs on across
        // calls.
        if (_light.currentPercent == 1) _light.currentPercent = 0;
        _game.Tick();
    }

    private void Settle()
    {
        for (var i = 0; i < TICKS_TO_SETTLE; i++) _game.Tick();
    }
}
