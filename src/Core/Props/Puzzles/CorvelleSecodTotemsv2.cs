using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mask that keeps a thing in its mouth until all totems show that thing's colour. Whoever takes it finds the next one there,
/// as long as there are any.
/// </summary>
[Saved]
public class CorvelleSecodTotemsv2 : Prop
{
    private const float CHEWS_FOR = 0.5f; // seconds, on a thing that it was given back
    // Seconds, units.
    private const float SHAKES_FOR = 0.3f;
    private const float SHAKES_BY = 0.05f;
    private const int SHAKE_VIBRATO = 10;
    private const int SHAKE_RANDOMNESS = 20;
    private const float FLARES_FOR = 1.2f; // seconds
    // Seconds that a spark lives.
    private const float SHORTEST = 0.9f;
    private const float LONGEST = 1.3f;
    // And while it flares up.
    private const float SHORTEST_FLARE = 1.7f;
    private const float LONGEST_FLARE = 2.1f;

    private static readonly Vector3 _mouthAt = new(0, -0.1890001f, 0);

    public List<ColorWithEnum> colorList = [];
    public List<Totem> totemList = [];
    public Socket spawningPoint = null!; // holds the thing that is to be freed
    public Socket spawner = null!; // holds the next ones
    public Clickable maskClick = null!; // covers it, with a box
    public Colors spawnedDraggableColor; // what the totems must show
    public ActionGameObjectAnimator mouth = null!;

    private RoomManager? roomManager;

    private Draggable? Kept => spawningPoint.GetComponentBelow<Draggable>();

    public enum Colors { green = 0, purple = 1, red = 2, blue = 3, yellow = 4 }

    protected override void Start()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        foreach (Totem totem in totemList) WhenTapped(totem.totemClickable, () => TotemClickable_onPointerTap(totem.totemClickable));
        WhenTapped(maskClick, MaskClick_onPointerTap);
        WhenRemoved(spawningPoint, _ => SpawningPoint_onRemovedHandlerBase());
        WhenReceived(spawner, _ => CallLater(nameof(SpawnIfEmpty), CHEWS_FOR));
        WhenLoaded(RoomManager_OnRoomLoaded);
    }

    /// <summary>Takes the next thing into the mouth; false if there is none.</summary>
    public bool SpawnItem()
    {
        if (spawner.GetComponentBelow<SocketHandlerBase>() is not { } item || !spawner.TryToRemove(item, drop: false)) return false;
        item.SetParent(spawningPoint);
        spawningPoint.TryToReceive(item);
        spawningPoint.Transform.LocalPosition = _mouthAt;
        item.Transform.LocalPosition = Vector3.Zero;
        spawnedDraggableColor = GetEnumColor(item.GetComponent<Draggable>());
        Guard(item.GetComponent<Draggable>());
        mouth.Execute();
        return true;
    }

    public Totem? GetTotem(Clickable clickable) => totemList.Find(totem => totem.totemClickable == clickable);

    public bool CheckColors() => totemList.TrueForAll(totem => totem.colorEnum == spawnedDraggableColor);

    /// <summary>Which colour frees it: by the word that it carries, or yellow.</summary>
    public static Colors GetEnumColor(Draggable? draggable) => draggable?.GetComponent<DataHolderString>()?.GetValue() switch
    {
        "red" => Colors.red,
        "purple" => Colors.purple,
        "green" => Colors.green,
        "blue" => Colors.blue,
        _ => Colors.yellow,
    };

    public static ParticleValue GetMinMaxCurve(float min, float max) => min == max ? min : new ParticleValue(min, max);

    private void RoomManager_OnRoomLoaded()
    {
        foreach (Totem totem in totemList) Show(totem);
        SpawnIfEmpty();
        if (Kept is not { } item) return;
        item.Transform.LocalPosition = Vector3.Zero; // it may have been left in the middle of a shake
        Guard(item);
    }

    private void SpawnIfEmpty()
    {
        if (roomManager is { IsLoadingRoom: false } && Kept is null) SpawnItem();
    }

    private void Show(Totem totem)
    {
        ColorWithEnum shown = colorList[totem.index];
        totem.colorEnum = shown.colorEnum;
        totem.totemClickable.Shine(shown.colorValue);
    }

    private void TotemClickable_onPointerTap(Clickable clickable)
    {
        if (GetTotem(clickable) is not { } totem) return;
        totem.index = (totem.index + 1) % colorList.Count;
        Show(totem);
        if (Kept is not { } item) return;
        item.Transform.KillTweens(complete: true); // a shake that begins in another one would leave it elsewhere
        Guard(item);
        if (!CheckColors()) item.Transform.ShakePosition(SHAKES_BY, SHAKES_FOR, SHAKE_VIBRATO, SHAKE_RANDOMNESS);
    }

    // Only one of the two takes the finger: the thing, or what covers it.
    private void Guard(Draggable? item)
    {
        bool isFree = CheckColors();
        item?.draggableCollider.IsEnabled = isFree;
        maskClick.GetComponent<BoxCollider2D>()?.IsEnabled = !isFree;
        foreach (SpriteRenderer cover in maskClick.GetComponentsBelow<SpriteRenderer>()) cover.IsEnabled = !isFree;
    }

    private void MaskClick_onPointerTap()
    {
        foreach (Totem totem in totemList)
        {
            if (totem.colorEnum == spawnedDraggableColor) continue;
            totem.totemClickable.Burn(GetMinMaxCurve(SHORTEST_FLARE, LONGEST_FLARE));
            StartRoutine(ResetScales());
        }
    }

    private IEnumerator ResetScales()
    {
        yield return Wait.Seconds(FLARES_FOR);
        foreach (Totem totem in totemList) totem.totemClickable.Burn(GetMinMaxCurve(SHORTEST, LONGEST));
    }

    private void SpawningPoint_onRemovedHandlerBase()
    {
        if (!SpawnItem()) mouth.Revert();
    }

    /// <summary>A colour, and the word for it.</summary>
    [Saved]
    public class ColorWithEnum
    {
        public Color colorValue;
        public Colors colorEnum;
    }

    /// <summary>A totem, and which of the colours it shows.</summary>
    [Saved]
    public class Totem
    {
        public Clickable totemClickable = null!;
        public Colors colorEnum;
        public int index;
    }
}
