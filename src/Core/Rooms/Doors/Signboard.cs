namespace Framework.Core;

/// <summary>
/// A board of a signpost. It points to another room, and a child who touches it goes there through the door in this room.
/// </summary>
public sealed class Signboard : Behaviour
{
    public Room? goToRoom; // the room behind the door

    /// <summary>Goes through the door as if it had been touched.</summary>
    public void Follow()
    {
        if (Scenes.FindComponents<RoomNavigator>().Find(door => door.goToRoom == goToRoom) is not { } door) return;
        door.TapAnimation();
        door.LoadRoom();
    }
}
