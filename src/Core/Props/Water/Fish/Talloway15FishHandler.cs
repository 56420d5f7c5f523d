using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Keeps a water from running empty: what was carried away is there at the next visit. It also knows fish.</summary>
[Saved]
public class Talloway15FishHandler : Prop
{
    private const int IS_BARRED = 1; // index of the flag by which a fish stays out of the water

    public GameObject[] fishGameObjects = []; // templates: one each of the kinds that the water always holds
    public Transform? waterTransform; // only the save format asks for it
    public KeyTag fishKeyTag = null!;
    // Only the save format asks for them.
    public KeyTag? netKeyTag;
    public KeyTag? fishingRodKeyTag;
    public Talloway15FishMovement fishMovement = null!;

    private Socket? Water => fishMovement.fishesParent.GetComponent<Socket>();

    protected override void Start() => WhenLoaded(OnRoomLoaded);

    /// <summary>Whether it is a fish that may swim here. If it is in no socket, the water takes it.</summary>
    public bool ReturnToWater(GameObject item)
    {
        if (item.GetComponent<DataHolderKeyTag>() is not { } kind || kind.GetValue() != fishKeyTag) return false;
        if (item.GetComponent<DataHolderBool>()?.GetValue(IS_BARRED) == true) return false;
        StartRoutine(IE_Return(item));
        return true;
    }

    public void MakeTheFishDraggable(Transform fish, bool resetRotation)
    {
        fish.GetComponent<Draggable>()?.IsEnabled = true;
        fish.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        if (resetRotation) fish.LocalRotation = Quaternion.Identity;
    }

    private static int? KindOf(Component item) => item.GetComponent<DataHolderInt>()?.GetValue();

    private void OnRoomLoaded()
    {
        if (fishMovement.waterCollider == null) return;
        HashSet<int?> present = [.. fishMovement.fishesParent.GetComponentsBelow<Draggable>().Select(KindOf)];
        foreach (GameObject template in fishGameObjects.Distinct())
        {
            if (template == null || KindOf(template.Transform) is not { } kind || present.Contains(kind)) continue;
            StartRoutine(new FishSpawner(this, template).IE_Spawn());
        }
    }

    private IEnumerator IE_Return(GameObject item)
    {
        yield return Wait.EndOfFrame;
        if (item != null) Water?.TryToReceive(item);
    }

    /// <summary>Puts one new thing into the water.</summary>
    private sealed class FishSpawner(Talloway15FishHandler fishHandler, GameObject gameObjectToSpawn)
    {
        private const float FROM_THE_EDGE = 1; // units

        private readonly BoxCollider2D waterCollider = fishHandler.fishMovement.waterCollider;

        public IEnumerator IE_Spawn()
        {
            yield return Wait.EndOfFrame;
            if (gameObjectToSpawn.GetComponent<Draggable>() is not { } template) yield break;
            Transform parent = fishHandler.fishMovement.fishesParent;
            GameObject copy = Clone(gameObjectToSpawn, RandomPosition(template).WithZ(0), Quaternion.Identity, parent);
            fishHandler.Water?.TryToReceive(copy);
        }

        private Vector2 RandomPosition(Draggable template)
        {
            Bounds water = waterCollider.Bounds;
            Bounds size = template.draggableCollider.Bounds;
            float x = Chance.Range(water.Min.X, water.Max.X);
            if (size.Max.X >= water.Max.X) x -= FROM_THE_EDGE;
            if (size.Min.X <= water.Min.X) x += FROM_THE_EDGE;
            return new Vector2(x, water.Center.Y);
        }
    }
}
