namespace Framework.Core;

/// <summary>One box that a truck can carry.</summary>
public class StreetTruckLoad
{
    public LoadType type;
    public string gameId = ""; // the identifier of the app that it comes from
    public StreetTruckBox? box; // a template, until the truck has made its own

    public enum LoadType { Gifts, Bought, Unlocked }
}
