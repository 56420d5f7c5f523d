namespace Framework.Core;

/// <summary>Puts what was carried through a door beside the door on this side.</summary>
public class RoomNavigationHandler : MarkedArrivalHandler<GoToSpawnPoint>
{
    protected override int Priority => RoomSpawningPriorities.NAVIGATION_PRIORITY;

    public static void DestroySpawnPoint(GoToSpawnPoint marker) => DestroyNow(marker);

    protected override bool TryToSpawn(GoToSpawnPoint marker) => RoomSpawnPoint.TryToSpawn(marker);
}
