using Content;

namespace Bench;

/// <summary>A benchmark in the whole game, started on an empty save folder.</summary>
public abstract class PlaceBench : GameBench
{
    private const int TICKS_TO_SETTLE = 600;

    private TemporaryFolder _saves = null!;

    protected override void ClearAway() => _saves.Dispose();

    protected void StartWholeGame()
    {
        StartGame(Town.SavingIn(_saves = new TemporaryFolder()));
        Town.AwaitMenu(Game.Tick);
    }

    protected Room Enter(PlaceDefinition place)
    {
        Town.GoTo(place, Game.Tick);
        return place;
    }

    protected void Settle() => RunTicks(TICKS_TO_SETTLE);
}
