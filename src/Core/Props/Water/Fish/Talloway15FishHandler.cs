using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Keeps water from running out of fish: at each visit, there is at least one of each kind again. This also decides which things count as
/// fish, and takes them back into the water. Water with shells has one as well, which adds missing shells; these don't count as fish.
/// </summary>
[Saved]
public class Talloway15FishHandler : Prop
{
    // The index in a fish's DataHolderBool that tells whether the fish doesn't go back into the water. Fish without such a component do.
    private const int STAYS_OUT_FLAG = 1;

    private const float EDGE_WIDTH = 1; // units

    public GameObject[] fishGameObjects = []; // a template of each kind; the DataHolderInt of a fish tells its kind
    public Transform? waterTransform; // only the save format asks for it
    public KeyTag fishKeyTag = null!; // marks fish
    public KeyTag? netKeyTag; // only the save format asks for it
    public KeyTag? fishingRodKeyTag; // only the save format asks for it
    public Talloway15FishMovement fishMovement = null!; // the fish in the water

    private Socket? Water => fishMovement.fishesParent.GetComponent<Socket>();

    protected override void Start() => WhenLoaded(OnRoomLoaded);

    /// <summary>Puts a thing back into the water at the end of the frame, if it is a fish and nothing else holds it then.</summary>
    /// <returns>Whether the thing is a fish: see <see cref="CountsAsFish"/>.</returns>
    public bool ReturnToWater(GameObject item)
    {
        if (!CountsAsFish(item)) return false;
        StartRoutine(IE_Return(item));
        return true;
    }

    /// <summary>Lets fingers pick a fish up.</summary>
    public void MakeTheFishDraggable(Transform fish, bool resetRotation)
    {
        fish.GetComponent<Draggable>()?.IsEnabled = true;
        fish.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        if (resetRotation) fish.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Returns whether a thing is a fish that may swim here.</summary>
    internal bool CountsAsFish(GameObject item)
    {
        bool isFish = item.GetComponent<DataHolderKeyTag>() is { } kind && kind.GetValue() == fishKeyTag;
        if (!isFish) return false;
        bool staysOut = item.GetComponent<DataHolderBool>()?.GetValue(STAYS_OUT_FLAG) == true;
        return !staysOut;
    }

    /// <returns>The number of the kind, or null for what isn't a fish.</returns>
    private static int? KindOf(Component item) => item.GetComponent<DataHolderInt>()?.GetValue();

    /// <summary>Adds a new fish of each kind that is missing.</summary>
    private void OnRoomLoaded()
    {
        if (fishMovement.waterCollider == null) return;
        HashSet<int> presentKinds = [.. fishMovement.fishesParent.GetComponentsBelow<Draggable>().Select(KindOf).OfType<int>()];
        foreach (GameObject template in fishGameObjects.Distinct())
        {
            if (template == null || KindOf(template.Transform) is not { } kind) continue;
            if (!presentKinds.Contains(kind)) StartRoutine(IE_AddNew(template));
        }
    }

    private IEnumerator IE_Return(GameObject item)
    {
        yield return Wait.EndOfFrame;
        if (item != null) Water?.TryToReceive(item);
    }

    private IEnumerator IE_AddNew(GameObject template)
    {
        yield return Wait.EndOfFrame;
        if (template.GetComponent<Draggable>() is not { } draggable) yield break;
        GameObject copy = Clone(template, ChoosePosition(draggable).WithZ(0), Quaternion.Identity, fishMovement.fishesParent);
        Water?.TryToReceive(copy);
    }

    private Vector2 ChoosePosition(Draggable template)
    {
        Bounds water = fishMovement.waterCollider.Bounds;
        float x = Chance.Range(water.Min.X, water.Max.X);

        // This asks where the template is, which never moves, and not where the new fish is. So it moves either all new fish or none.
        Bounds templateBounds = template.draggableCollider.Bounds;
        if (templateBounds.Max.X >= water.Max.X) x -= EDGE_WIDTH;
        if (templateBounds.Min.X <= water.Min.X) x += EDGE_WIDTH;
        return new Vector2(x, water.Center.Y);
    }
}
