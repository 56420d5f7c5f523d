namespace Framework.Core;

/// <summary>Records how dark a room was left.</summary>
public class FlatLightRoomAmbientInfo(string roomName, float roomAmbient)
{
    public string roomName = roomName;
    public float roomAmbient = roomAmbient; // from 0, bright, to 1, dark

    public FlatLightRoomAmbientInfo() : this("", 0) { }
}
