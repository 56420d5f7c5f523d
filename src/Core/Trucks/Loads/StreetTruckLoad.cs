namespace Framework.Core;

/// <summary>One kind of parcel that a truck can bring into the street.</summary>
public class StreetTruckLoad
{
    public LoadType type;
    public string gameId = ""; // of the game of the family that gives or sells what is inside
    public StreetTruckBox? box; // the parcel: a template at first, which the truck replaces by a copy as it sets off

    /// <summary>How the child came by what is inside. Unlocked things are toys from the pretend shop.</summary>
    public enum LoadType { Gifts, Bought, Unlocked }
}
