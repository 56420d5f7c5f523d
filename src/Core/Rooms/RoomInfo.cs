namespace Framework.Core;

/// <summary>Describes a room for those who make it. The game itself doesn't read this.</summary>
public class RoomInfo : DataAsset
{
    public string roomName = "";
    public bool isStreet;
    public int roomNavigators; // the number of doors
    public List<Sprite> backgrounds = [];
}
