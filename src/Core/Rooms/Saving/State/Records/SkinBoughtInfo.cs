namespace Framework.Core;

/// <summary>A skin that was bought in the pretend shop, and the room and game to which it is to be delivered.</summary>
public class SkinBoughtInfo(string skinTag, string goToRoom, string bundleId)
{
    public string skinTag = skinTag;
    public string goToRoom = goToRoom;
    public string bundleId = bundleId;

    public SkinBoughtInfo() : this("", "", "") { }
}
