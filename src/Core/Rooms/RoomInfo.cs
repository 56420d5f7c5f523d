namespace Framework.Core;

/// <summary>A description of a room for those who make it; the game itself reads none.</summary>
public class RoomInfo : DataAsset
{
    public string roomName = "";
    public bool isStreet;
    public int roomNavigators;
    public List<Sprite> backgrounds = [];
}
