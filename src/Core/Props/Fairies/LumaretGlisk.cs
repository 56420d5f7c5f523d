using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A small fairy, who flies wherever she is let go. A companion has a hero, at whose shoulder she is again after each visit.
/// </summary>
[Saved]
public sealed partial class LumaretGlisk : Prop
{
    public bool overRoomNavigator; // she was held over a door, and may wake up in another room
    public LayerMask roomNavigatorLayer; // only the save format asks for it
    public bool wasFlying;
    public Vector3 flyingPosition; // the lowest point of her bobbing, in the world
    // Each with a tint.
    public SpriteRenderer? standingDress;
    public SpriteRenderer? sittingDress;
    public Color defaultColor = Color.White; // of her dress
    public Transform? sitState;
    public Transform? standingState;
    public Transform? sleepState;
    public bool isGlisk; // she is a companion
    public string attachedCharacter = "testing something"; // the name of her hero
    public bool wasTouched; // the child has taken her from her hero

    private Draggable draggable = null!;
    private DraggableSocketHandler draggableSocketHandler = null!;
    private RoomManager? roomManager;
    private Routine? _hover;
    private bool isBeingHeld;

    private bool IsHovering => _hover is { IsRunning: true };

    // Who finds her where she hides lets her fly at once.
    protected override void WhenCreated()
    {
        draggable = GameObject.GetRequiredComponent<Draggable>();
        draggableSocketHandler = GameObject.GetRequiredComponent<DraggableSocketHandler>();
    }

    protected override void Start()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        ListenToFingersAndSockets();
        WatchDoors();
        if (isGlisk) WatchTheStrip();

        if (IsRiding) Transform.LocalRotation = Quaternion.Identity;
        if (IsRiding || wasFlying) FlyOn();
        overRoomNavigator = false;
        WhenLoaded(RoomManager_OnRoomLoaded);
        BeforeSave(RoomManager_OnRoomBeforeSave);
        Returned += FlyOn; // her hero was put away, and is back
    }

    public void ChangeToStand() => Pose(standingState);

    public void ChangeToSit()
    {
        Pose(sitState);
        Dye(sittingDress);
    }

    public void ChangeToSleep() => Pose(sleepState);

    public void ChangeDress(Sprite sitting, Sprite standing)
    {
        sittingDress.OrNone()?.Sprite = sitting;
        standingDress.OrNone()?.Sprite = standing;
    }

    public void ChangeColor(Color color)
    {
        defaultColor = color;
        Dye(standingDress);
        Dye(sittingDress);
    }

    private void Pose(Transform? chosen)
    {
        foreach (Transform? state in (ReadOnlySpan<Transform?>)[standingState, sitState, sleepState])
            state.OrNone()?.GameObject.IsActiveSelf = state == chosen;
    }

    private void Dye(SpriteRenderer? dress)
    {
        if (dress.OrNone()?.GetComponentBelow<ActionSpriteTint>(includeInactive: true) is not { } tint) return;
        tint.SetExecuteColor(defaultColor);
        tint.Execute();
    }
}
