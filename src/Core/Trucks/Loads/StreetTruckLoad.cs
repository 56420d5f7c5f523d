namespace Framework.Core;

/// <summary>One parcel that a truck can bring into the street. Content fills in these fields on the truck's template.</summary>
public class StreetTruckLoad
{
    public LoadType type;
    public string gameId = ""; // identifies the game of the family that gives or sells what is inside
    public StreetTruckBox? box; // on the truck's template, the template of the parcel; on a truck, the parcel itself

    /// <summary>How the child came by what is inside: it was a gift, was bought, or is a toy from the pretend shop ("unlocked").</summary>
    public enum LoadType { Gifts, Bought, Unlocked }
}
