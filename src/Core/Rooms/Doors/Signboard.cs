namespace Framework.Core;

/// <summary>It points to a door of this place, and who follows it goes through that.</summary>
public sealed class Signboard : Behaviour
{
    public Room? goToRoom;

    /// <summary>As if the door had been touched.</summary>
    public void Follow()
    {
        if (Scenes.FindComponents<RoomNavigator>().Find(way => way.goToRoom == goToRoom) is not { } door) return;
        door.TapAnimation();
        door.LoadRoom();
    }
}
