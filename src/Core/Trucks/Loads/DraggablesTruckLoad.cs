namespace Framework.Core;

/// <summary>The box with bought things.</summary>
public class DraggablesTruckLoad : StreetTruckLoad
{
    public GameObject[] gameObjects = []; // the templates of all that it can bring

    public GameObject? GetGiftWithTag(string keytag) => Array.Find(gameObjects, item => TagOf(item)?.Name == keytag);

    internal static KeyTag? TagOf(GameObject item) => item.GetComponent<Draggable>()?.keyTag;
}
