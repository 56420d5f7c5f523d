namespace Framework.Core;

/// <summary>The box with the skins that were bought in one app.</summary>
public class BoughtSkinsTruckLoad : StreetTruckLoad
{
    public Room? room; // not read: each purchase names its own
}
