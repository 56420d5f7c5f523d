namespace Bench;

/// <summary>A benchmark in a game without a window, whose time and chance are the same in every run.</summary>
public abstract class GameBench
{
    protected Game Game { get; private set; } = null!;

    [GlobalCleanup]
    public void Quit()
    {
        Game.Dispose();
        CleanUp();
    }

    protected virtual void CleanUp() { }

    protected static Vector2 ToScreen(Vector2 point) => Camera.Main!.WorldToScreen(point.WithZ(0)).XY();

    protected static void RequireDraggedThing()
    {
        if (ManagerRunner.Find<InputManager>()!.GetInputs() is not [Draggable { WasDragged: true }])
            throw new InvalidOperationException("Nothing is carried.");
    }

    protected void StartGame(GameSetup setup) => Game = new Game(setup with { Seed = 1, Clock = new SimulatedClock() });

    protected void RunTicks(int count)
    {
        for (var i = 0; i < count; i++) Game.Tick();
    }
}
