namespace Framework.Core;

/// <summary>Tells the game that is opened next which room to show first.</summary>
public class AppNavGoToRoomInfo
{
    public string roomName = ""; // empty if no room is asked for
    public float startLocation; // where the camera starts, as a fraction of the room's width
}
