using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A cupboard that a press folds down into a bed, and up again: then whoever lies in it falls out.</summary>
[Saved]
public class FoldingBed : Prop
{
    private const float OUT_OF_VIEW = 10; // units up

    public float frameTime = 0.1f; // seconds between two pictures
    public Vector2 moveShelvesHere; // where the shelves are while it is a cupboard
    public Vector2 bedCollOffset;
    public Vector2 shelfCollOffset;
    public Clickable mainClickable = null!;
    public BoxCollider2D mainCollider = null!;
    public SpriteRenderer mainSpriteRenderer = null!;
    public Sprite[] stateSprites = []; // cupboard, half open, bed
    public GameObject doors = null!; // with the animators that open them
    public GameObject[] topLights = []; // all that is only there while it is a bed
    public GameObject[] blankets = []; // over the sleepers
    public Socket[] sleepSockets = [];
    public Socket[] pillowSockets = [];
    public GameObject shelfSockets = null!; // the parent of all that the cupboard holds
    public bool changeToBed; // at the next press

    private Work _change = null!;

    protected override void Start()
    {
        _change = new Work(this, () => changeToBed ? IE_ChangeToBed() : IE_ChangeToCupboard());
        WhenPressed(mainClickable, Fold);
    }

    /// <summary>Down into a bed, or up into a cupboard.</summary>
    public void Fold() => _change.Begin();

    private IEnumerator IE_ChangeToBed()
    {
        mainCollider.IsEnabled = false;
        mainCollider.Offset = bedCollOffset;
        Show(topLights, true);
        Shut<ActionSpriteAnimator>();
        List<Draggable> people = PeopleOn([shelfSockets]);
        shelfSockets.IsActiveSelf = doors.IsActiveSelf = false; // or at a load its toys would be lost, and fall into the room
        people.ForEach(ThrowOut);
        shelfSockets.Transform.LocalPosition = new Vector3(shelfSockets.Transform.LocalX, OUT_OF_VIEW, 0);
        mainSpriteRenderer.Sprite = stateSprites[1];
        yield return Wait.Seconds(frameTime);

        Show(pillowSockets, true);
        Show(sleepSockets, true);
        Show(blankets, false);
        mainSpriteRenderer.Sprite = stateSprites[2];
        Shut<ActionGameObjectAnimator>();
        yield return Wait.Seconds(frameTime);
        ComeToRest();
    }

    private IEnumerator IE_ChangeToCupboard()
    {
        mainCollider.IsEnabled = false;
        Show(pillowSockets, false);
        Show(blankets, false);
        Show(sleepSockets, false);
        mainSpriteRenderer.Sprite = stateSprites[1];
        yield return Wait.Seconds(frameTime);

        mainCollider.Offset = shelfCollOffset;
        List<Draggable> people = PeopleOn(topLights);
        Show(topLights, false);
        shelfSockets.IsActiveSelf = doors.IsActiveSelf = true;
        shelfSockets.Transform.LocalPosition = moveShelvesHere.WithZ(0);
        foreach (Socket bed in sleepSockets) ThrowOut(bed);
        people.ForEach(ThrowOut);
        mainSpriteRenderer.Sprite = stateSprites[0];
        yield return Wait.Seconds(frameTime);
        ComeToRest();
    }

    private void ComeToRest()
    {
        mainCollider.IsEnabled = true;
        changeToBed = !changeToBed;
    }

    private void Shut<T>() where T : ActionBaseAnimator
    {
        foreach (T door in doors.GetComponentsBelow<T>(includeInactive: true)) door.ResetAnimation(updateVisualState: true);
    }

    private static void Show(IEnumerable<SceneObject> parts, bool isShown)
    {
        foreach (SceneObject part in parts) part.Transform.GameObject.IsActiveSelf = isShown;
    }

    // Toys are folded away with the shelves or the mattress. A person would be missed, also one in a pot.
    private static List<Draggable> PeopleOn(IEnumerable<SceneObject> parts) =>
    [
        .. parts.SelectMany(part => part.Transform.GetComponentsBelow<PlacementCollider>())
            .SelectMany(surface => surface.GetChildDraggables()).Where(item => item.HoldsSomebody()),
    ];

    private static void ThrowOut(Draggable person)
    {
        person.SetNullParent();
        person.BeginFall();
    }

    private static void ThrowOut(Socket bed)
    {
        foreach (SocketHandlerBase sleeper in bed.Elements.ToArray())
        {
            sleeper.GetComponent<Rigidbody2D>()?.IsSimulated = true;
            bed.TryToRemove(sleeper, drop: true);
        }
    }
}
