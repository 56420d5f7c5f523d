using Content;

namespace Bench;

/// <summary>A tick, without drawing, of the game's own street in the rain at night.</summary>
public class StreetBench : PlaceBench
{
    private const int TICKS_FOR_PUDDLES = 1800;

    private FlatLightController _light = null!;

    [GlobalSetup]
    public void LetItRain()
    {
        StartWholeGame();
        Enter(Street.Definition);
        Settle();

        EnvironmentManager sky = ManagerRunner.Find<EnvironmentManager>()!;
        _light = sky.flatLightManager!;
        sky.StartRainAndNight();
        RunTicks(TICKS_FOR_PUDDLES);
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
