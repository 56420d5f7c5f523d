namespace Framework.Core;

/// <summary>The gift of one day: its picture, and the object that waits in a room until this day.</summary>
public class Gift
{
    public Sprite? icon;
    public CrossSceneReference? reference; // to an object with a DailyGiftBase
    public RuntimeSceneReference scene = new(); // the gift's room
    public string failSafeName = ""; // the name of the gift's object

    public bool IsIn(Room? room) => room != null && room.SaveHierarchy.GetSceneName == scene.GetSceneName;

    public Room? FindRoom(RoomManager rooms) => Array.Find(rooms.Rooms, IsIn);
}
