namespace Framework.Core;

/// <summary>Records how bright a room was left.</summary>
public class FlatLightRoomAmbientInfo(string roomName, float roomAmbient)
{
    public string roomName = roomName;
    public float roomAmbient = roomAmbient;

    public FlatLightRoomAmbientInfo() : this("", 0) { }
}
