namespace Framework.Core;

/// <summary>One box that a truck can carry.</summary>
public class StreetTruckLoad
{
    public LoadType type;
    public string gameId = ""; // the identifier of the app that it comes from
    public StreetTruckBox? box; // a template, until the truck has made its own

    public enum LoadType { Gifts, Bought, Unlocked }
}

/// <summary>The box with another app's gift.</summary>
public class SkinTruckLoad : StreetTruckLoad
{
    public Sprite?[] icons = []; // shown as it is unpacked
    public Room room = null!;    // where the skins go
}

/// <summary>The box with the skins that were bought in one app.</summary>
public class BoughtSkinsTruckLoad : StreetTruckLoad
{
    public Room? room; // not read: each purchase names its own
}

/// <summary>The box with bought things.</summary>
public class DraggablesTruckLoad : StreetTruckLoad
{
    public GameObject[] gameObjects = []; // the templates of all that it can bring

    public GameObject? GetGiftWithTag(string keytag) => Array.Find(gameObjects, item => TagOf(item)?.Name == keytag);

    internal static KeyTag? TagOf(GameObject item) => item.GetComponent<Draggable>()?.keyTag;
}
