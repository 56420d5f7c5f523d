using Content;

namespace Bench;

/// <summary>Measures a tick of the game's street on a rainy night, when its lamps light everything.</summary>
public class StreetBench : PlaceBench
{
    private const int TICKS_UNTIL_PUDDLES = 1800;

    private FlatLightController _light = null!;

    [GlobalSetup]
    public void StartRain()
    {
        StartWholeGame();
        Enter(Street.Definition);
        Settle();

        EnvironmentManager sky = ManagerRunner.Find<EnvironmentManager>()!;
        _light = sky.flatLightManager!;
        sky.StartRainAndNight();
        RunTicks(TICKS_UNTIL_PUDDLES);
    }

    [Benchmark]
    public void TickAtRestAtNight() => Game.Tick();

    [Benchmark]
    public void TickWhileNightFalls()
    {
        _light.RestartDuskWhenOver();
        Game.Tick();
    }
}
