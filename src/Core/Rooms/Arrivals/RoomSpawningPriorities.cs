namespace Framework.Core;

/// <summary>The order in which the handlers are asked to take a thing that has arrived in a room: the lowest number first.</summary>
public static class RoomSpawningPriorities
{
    public static readonly int NAVIGATION_PRIORITY = 0; // things that were carried through a door
    public static readonly int TRASFER_PRIORITY = 1; // things that a RoomItemSender has sent
    public static readonly int RESPAWN_PRIORITY = 2; // things that are at home in the room
    public static readonly int CLONES_PRIORITY = 3; // things that an outdated copy of a character held
}
