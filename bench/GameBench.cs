namespace Bench;

/// <summary>
/// The base of all benchmarks that run a game without a window. The game's clock and random numbers are simulated, so each run measures the
/// same things.
/// </summary>
public abstract class GameBench
{
    protected Game Game { get; private set; } = null!;

    [GlobalCleanup]
    public void Quit()
    {
        Game.Dispose();
        CleanUp();
    }

    /// <summary>Releases what a benchmark needed besides the game, such as its save folder.</summary>
    protected virtual void CleanUp() { }

    protected void StartGame(GameSetup setup) => Game = new Game(setup with { Seed = 1, Clock = new SimulatedClock() });

    protected void RunTicks(int count)
    {
        for (var i = 0; i < count; i++) Game.Tick();
    }

    /// <summary>Turns a point of the room into one of the screen, where a finger can touch it.</summary>
    protected static Vector2 ToScreen(Vector2 point) => Camera.Main!.WorldToScreen(point.WithZ(0)).XY();

    /// <summary>Fails the benchmark if a finger doesn't carry a thing, because then the time of something else would be measured.</summary>
    protected static void RequireDraggedThing()
    {
        if (ManagerRunner.Find<InputManager>()!.GetInputs() is not [Draggable { WasDragged: true }])
            throw new InvalidOperationException("Nothing is carried.");
    }
}
