namespace Framework.Core;

/// <summary>A parcel with toys that the child has ordered in the pretend shop.</summary>
public class DraggablesTruckLoad : StreetTruckLoad
{
    public GameObject[] gameObjects = []; // the templates of all toys that can be ordered

    /// <returns>The template of the toy with that tag, or null if it can't be ordered.</returns>
    public GameObject? GetGiftWithTag(string keytag) => Array.Find(gameObjects, toy => TagOf(toy)?.Name == keytag);

    /// <summary>Returns the tag by which the shop and the save know a toy.</summary>
    internal static KeyTag? TagOf(GameObject toy) => toy.GetComponent<Draggable>()?.keyTag;
}
