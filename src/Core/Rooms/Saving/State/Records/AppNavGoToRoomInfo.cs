namespace Framework.Core;

/// <summary>The room that one app asks the next to open.</summary>
public class AppNavGoToRoomInfo
{
    public string roomName = "";
    public float startLocation;
}
