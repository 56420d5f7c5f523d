using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A small fairy, who flies wherever she is let go. She can also sit, and sleep in a bed. Some fairies are the companion of a person, their
/// hero: such a fairy flies beside the hero's head, and comes back there at each visit.
/// </summary>
[Saved]
public sealed partial class LumaretGlisk : Prop
{
    public bool overRoomNavigator; // a finger has held her over a door, so she may be in another room when she is loaded
    public LayerMask roomNavigatorLayer; // only the save format asks for it
    public bool wasFlying; // by herself, and not in a hand, a seat or a bed
    public Vector3 flyingPosition; // in the world: the lowest point of her flight, in which she goes up and down
    public SpriteRenderer? standingDress;
    public SpriteRenderer? sittingDress;
    public Color defaultColor = Color.White; // of her dress
    public Transform? sitState; // her picture while she sits
    public Transform? standingState; // her picture while she stands or flies
    public Transform? sleepState; // her picture while she sleeps
    public bool isGlisk; // whether she is somebody's companion
    public string attachedCharacter = "testing something"; // the name of her hero, if she is a companion
    public bool wasTouched; // whether a finger has taken her away from her hero

    private Draggable draggable = null!;
    private DraggableSocketHandler draggableSocketHandler = null!;
    private RoomManager? roomManager;
    private Routine? _flight;
    private bool isBeingHeld;

    private bool IsFlying => _flight is { IsRunning: true };

    // Other props may tell her to fly before she has started: until then, she hides on an inactive object.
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
        if (isGlisk) WatchStripOfPeople();

        if (IsWithHero) Transform.LocalRotation = Quaternion.Identity;
        if (IsWithHero || wasFlying) FlyOn();
        overRoomNavigator = false;
        WhenLoaded(SettleInRoom);
        BeforeSave(PrepareForSave);
        Returned += FlyOn; // her hero was hidden for a while, which has stopped her flight
    }

    public void ChangeToStand() => ShowPose(standingState);

    public void ChangeToSit()
    {
        ShowPose(sitState);
        Dye(sittingDress);
    }

    public void ChangeToSleep() => ShowPose(sleepState);

    /// <summary>Gives her a dress of another cut.</summary>
    /// <param name="sitting">The picture of the dress while she sits.</param>
    /// <param name="standing">The picture of the dress while she stands or flies.</param>
    public void ChangeDress(Sprite sitting, Sprite standing)
    {
        sittingDress.OrNone()?.Sprite = sitting;
        standingDress.OrNone()?.Sprite = standing;
    }

    /// <summary>Dyes her dress.</summary>
    public void ChangeColor(Color color)
    {
        defaultColor = color;
        Dye(standingDress);
        Dye(sittingDress);
    }

    private void ShowPose(Transform? pose)
    {
        standingState.OrNone()?.GameObject.IsActiveSelf = standingState == pose;
        sitState.OrNone()?.GameObject.IsActiveSelf = sitState == pose;
        sleepState.OrNone()?.GameObject.IsActiveSelf = sleepState == pose;
    }

    private void Dye(SpriteRenderer? dress)
    {
        if (dress.OrNone()?.GetComponentBelow<ActionSpriteTint>(includeInactive: true) is not { } tint) return;
        tint.SetExecuteColor(defaultColor);
        tint.Execute();
    }
}
