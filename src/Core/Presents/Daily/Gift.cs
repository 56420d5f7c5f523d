namespace Framework.Core;

/// <summary>The gift of one day: its picture, and the object that waits in a room until this day.</summary>
public class Gift
{
    public Sprite? icon;
    public CrossSceneReference? reference; // to the object that waits, which has a DailyGiftBase
    public RuntimeSceneReference scene = new(); // the gift's room
    public string failSafeName = ""; // the name of that object, for whoever looks for it in the log; code finds it by the reference

    /// <summary>Returns whether the gift belongs to a room.</summary>
    public bool IsIn(Room? room) => room != null && room.SaveHierarchy.GetSceneName == scene.GetSceneName;

    /// <summary>Finds the gift's room.</summary>
    /// <returns>The room, or null if the running game doesn't have it.</returns>
    public Room? FindRoom(RoomManager rooms) => Array.Find(rooms.Rooms, IsIn);
}
