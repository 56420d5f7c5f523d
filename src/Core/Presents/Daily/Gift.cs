namespace Framework.Core;

/// <summary>One day's gift: its picture in the popup, and the object that waits for that day in a room.</summary>
public class Gift
{
    public Sprite? icon;
    public CrossSceneReference? reference; // to an object with a DailyGiftBase
    public RuntimeSceneReference scene = new(); // the saved scene of its room
    public string failSafeName = ""; // of that object

    public bool IsIn(Room? room) => room != null && room.SaveHierarchy.GetSceneName == scene.GetSceneName;

    public Room? FindRoom(RoomManager rooms) => Array.Find(rooms.Rooms, IsIn);
}
