using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A cupboard that folds down into a bed when a finger presses it, and up again at the next press. Whoever is in the cupboard or in the bed
/// then falls out, while toys stay there until it is folded back.
/// </summary>
[Saved]
public class FoldingBed : Prop
{
    private const float SHELVES_OUT_OF_VIEW_Y = 10; // units: where the shelves are while this is a bed

    // The indexes of the pictures in stateSprites.
    private const int CUPBOARD = 0;
    private const int HALF_WAY = 1;
    private const int BED = 2;

    public float frameTime = 0.1f; // seconds between two pictures
    public Vector2 moveShelvesHere; // local position of the shelves while this is a cupboard, in units
    public Vector2 bedCollOffset; // middle of the touch area while this is a bed, in units
    public Vector2 shelfCollOffset; // middle of the touch area while this is a cupboard, in units
    public Clickable mainClickable = null!;
    public BoxCollider2D mainCollider = null!; // the touch area
    public SpriteRenderer mainSpriteRenderer = null!;
    public Sprite[] stateSprites = []; // the cupboard, half way, and the bed
    public GameObject doors = null!; // the parent of the cupboard's doors, and of the animators that open them
    public GameObject[] topLights = []; // what else is there only while this is a bed: lamps, and the mattress with all that lies on it
    public GameObject[] blankets = []; // over the sleepers
    public Socket[] sleepSockets = [];
    public Socket[] pillowSockets = [];
    public GameObject shelfSockets = null!; // the shelves: the parent of everything that the cupboard holds
    public bool changeToBed; // whether this is a cupboard now, which the next press folds down into a bed

    private Work _folding = null!;

    private bool IsCupboard { get => changeToBed; set => changeToBed = value; }

    protected override void Start()
    {
        _folding = new Work(this, () => IsCupboard ? IE_ChangeToBed() : IE_ChangeToCupboard());
        WhenPressed(mainClickable, Fold);
    }

    /// <summary>Folds the bed down, or up.</summary>
    public void Fold() => _folding.Begin();

    private IEnumerator IE_ChangeToBed()
    {
        mainCollider.IsEnabled = false;
        mainCollider.Offset = bedCollOffset;
        SetShown(topLights, true);
        ShutDoors<ActionSpriteAnimator>();
        PutShelvesAway();
        mainSpriteRenderer.Sprite = stateSprites[HALF_WAY];
        yield return Wait.Seconds(frameTime);

        SetShown(pillowSockets, true);
        SetShown(sleepSockets, true);
        SetShown(blankets, false); // until somebody lies down
        mainSpriteRenderer.Sprite = stateSprites[BED];
        ShutDoors<ActionGameObjectAnimator>();
        yield return Wait.Seconds(frameTime);
        EndFolding();
    }

    private IEnumerator IE_ChangeToCupboard()
    {
        mainCollider.IsEnabled = false;
        SetShown(pillowSockets, false);
        SetShown(blankets, false);
        SetShown(sleepSockets, false);
        mainSpriteRenderer.Sprite = stateSprites[HALF_WAY];
        yield return Wait.Seconds(frameTime);

        mainCollider.Offset = shelfCollOffset;
        List<Draggable> peopleOnMattress = FindPeopleOn(topLights); // before the mattress is hidden, with all that is on it
        SetShown(topLights, false);
        BringShelvesBack();
        foreach (Socket bed in sleepSockets) ThrowOutSleepers(bed);
        foreach (Draggable person in peopleOnMattress) ThrowOut(person);
        mainSpriteRenderer.Sprite = stateSprites[CUPBOARD];
        yield return Wait.Seconds(frameTime);
        EndFolding();
    }

    private void EndFolding()
    {
        mainCollider.IsEnabled = true;
        IsCupboard = !IsCupboard;
    }

    /// <summary>Hides the shelves with the toys on them. People on the shelves fall out.</summary>
    private void PutShelvesAway()
    {
        List<Draggable> people = FindPeopleOn([shelfSockets]);

        // Moving the shelves out of view isn't enough: the toys on them would count as lost at the next load, and fall into the room.
        doors.IsActiveSelf = false;
        shelfSockets.IsActiveSelf = false;
        foreach (Draggable person in people) ThrowOut(person);
        shelfSockets.Transform.LocalPosition = new Vector3(shelfSockets.Transform.LocalX, SHELVES_OUT_OF_VIEW_Y, 0);
    }

    private void BringShelvesBack()
    {
        doors.IsActiveSelf = true;
        shelfSockets.IsActiveSelf = true;
        shelfSockets.Transform.LocalPosition = moveShelvesHere.WithZ(0);
    }

    /// <summary>
    /// Shuts the doors that are moved by a certain type of animator: one that changes a door's picture, or one that shows another object.
    /// </summary>
    private void ShutDoors<T>() where T : ActionBaseAnimator
    {
        foreach (T door in doors.GetComponentsBelow<T>(includeInactive: true)) door.ResetAnimation(updateVisualState: true);
    }

    private static void SetShown(IEnumerable<SceneObject> parts, bool isShown)
    {
        foreach (SceneObject part in parts) part.Transform.GameObject.IsActiveSelf = isShown;
    }

    /// <summary>
    /// Finds people on the surfaces of these parts, and things with somebody in them, such as a baby in a pot. A child would miss them if
    /// they were folded away like toys.
    /// </summary>
    private static List<Draggable> FindPeopleOn(IEnumerable<SceneObject> parts) =>
    [
        .. parts.SelectMany(part => part.Transform.GetComponentsBelow<PlacementCollider>())
            .SelectMany(surface => surface.GetChildDraggables()).Where(item => item.HoldsSomebody()),
    ];

    private static void ThrowOut(Draggable person)
    {
        person.SetNullParent();
        person.BeginFall();
    }

    private static void ThrowOutSleepers(Socket bed)
    {
        foreach (SocketHandlerBase sleeper in bed.Elements.ToArray())
        {
            sleeper.GetComponent<Rigidbody2D>()?.IsSimulated = true; // otherwise somebody whom the bed has kept still wouldn't fall
            bed.TryToRemove(sleeper, drop: true);
        }
    }
}
