namespace Framework.Core;

/// <summary>Receives things that were carried through a door, and puts them beside that door in this room.</summary>
public class RoomNavigationHandler : MarkedArrivalHandler<GoToSpawnPoint>
{
    protected override int Priority => RoomSpawningPriorities.NAVIGATION_PRIORITY;

    public static void DestroySpawnPoint(GoToSpawnPoint marker) => DestroyNow(marker);

    protected override bool TryToSpawn(GoToSpawnPoint marker) => RoomSpawnPoint.TryToSpawn(marker);
}
