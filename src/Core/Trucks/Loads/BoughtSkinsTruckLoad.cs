namespace Framework.Core;

/// <summary>A parcel with new looks for furniture, which were bought in one game of the family.</summary>
public class BoughtSkinsTruckLoad : StreetTruckLoad
{
    public Room? room; // not read: each purchase names the room of its furniture
}
