namespace Framework.Core;

/// <summary>A parcel with a gift from another game of the family: new looks for the furniture of one room.</summary>
public class SkinTruckLoad : StreetTruckLoad
{
    public Sprite?[] icons = []; // a picture of each look, shown when the parcel is unpacked
    public Room room = null!; // where the furniture is
}
