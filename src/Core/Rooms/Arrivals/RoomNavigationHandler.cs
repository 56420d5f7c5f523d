namespace Framework.Core;

/// <summary>
/// Receives things that were carried through a door, and puts them beside the door that leads back. Each of them is marked with the room
/// that it comes from.
/// </summary>
public class RoomNavigationHandler : MarkedArrivalHandler<GoToSpawnPoint>
{
    protected override int Priority => RoomSpawningPriorities.NAVIGATION_PRIORITY;

    /// <summary>Removes the mark from a thing. After an arrival, the base class does this by itself.</summary>
    public static void DestroySpawnPoint(GoToSpawnPoint marker) => DestroyNow(marker);

    protected override bool TryToSpawn(GoToSpawnPoint marker) => RoomSpawnPoint.TryToSpawn(marker);
}
