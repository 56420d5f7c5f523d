namespace Framework.Core;

/// <summary>A signpost's board, which points to a door of the same room and opens it.</summary>
public sealed class Signboard : Behaviour
{
    public Room? goToRoom; // the room behind that door

    /// <summary>Goes through the door as if it had been touched.</summary>
    public void Follow()
    {
        if (Scenes.FindComponents<RoomNavigator>().Find(door => door.goToRoom == goToRoom) is not { } door) return;
        door.TapAnimation();
        door.LoadRoom();
    }
}
