namespace Framework.Core;

/// <summary>The order in which a room asks who takes a thing that has arrived in it.</summary>
public static class RoomSpawningPriorities
{
    public static readonly int NAVIGATION_PRIORITY = 0, TRASFER_PRIORITY = 1, RESPAWN_PRIORITY = 2, CLONES_PRIORITY = 3;
}
