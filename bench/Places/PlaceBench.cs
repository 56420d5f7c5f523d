using Content;

namespace Bench;

/// <summary>The base of benchmarks in the game's own places. They start the whole game with an empty save folder.</summary>
public abstract class PlaceBench : GameBench
{
    private const int TICKS_TO_SETTLE = 600; // after these, things have fallen and people have finished what they began

    private TemporaryFolder _saves = null!;

    protected override void CleanUp() => _saves.Dispose();

    /// <summary>Starts the game and waits for the main menu.</summary>
    protected void StartWholeGame()
    {
        _saves = new TemporaryFolder();
        StartGame(GamePlaces.SetupSavingIn(_saves));
        GamePlaces.WaitForMenu(Game.Tick);
    }

    protected Room Enter(PlaceDefinition place)
    {
        GamePlaces.GoTo(place, Game.Tick);
        return place.Value;
    }

    /// <summary>Enters a place and removes all that stands or lies there.</summary>
    protected Room EnterEmptied(PlaceDefinition place)
    {
        Room room = Enter(place);
        foreach (GameObject furnishing in room.SaveScene.GetRoots()) Object.DestroyNow(furnishing);
        return room;
    }

    /// <summary>Creates an object in the room for things that a benchmark adds. Call it within <c>Authoring.Build</c>.</summary>
    protected static Transform NewGroup(string name, Room room)
    {
        var group = new GameObject(name);
        Scenes.Move(group, room.SaveScene);
        return group.Transform;
    }

    /// <summary>Ticks until the place is at rest.</summary>
    protected void Settle() => RunTicks(TICKS_TO_SETTLE);
}
