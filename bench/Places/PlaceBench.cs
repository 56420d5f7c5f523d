using Content;

namespace Bench;

/// <summary>A benchmark in the whole game, started on an empty save folder.</summary>
public abstract class PlaceBench : GameBench
{
    private const int TICKS_TO_SETTLE = 600;

    private TemporaryFolder _saves = null!;

    protected override void CleanUp() => _saves.Dispose();

    protected void StartWholeGame()
    {
        StartGame(GamePlaces.SetupSavingIn(_saves = new TemporaryFolder()));
        GamePlaces.WaitForMenu(Game.Tick);
    }

    protected Room Enter(PlaceDefinition place)
    {
        GamePlaces.GoTo(place, Game.Tick);
        return place;
    }

    protected void Settle() => RunTicks(TICKS_TO_SETTLE);
}
