namespace Framework.Core;

/// <summary>The order in which the handlers are asked to take a thing that has arrived in a room: the lowest number first.</summary>
public static class RoomSpawningPriorities
{
    public static readonly int NAVIGATION_PRIORITY = 0;
    public static readonly int TRASFER_PRIORITY = 1;
    public static readonly int RESPAWN_PRIORITY = 2;
    public static readonly int CLONES_PRIORITY = 3;
}
