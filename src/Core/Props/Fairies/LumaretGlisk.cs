using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A small fairy, who flies wherever she is let go. She can also sit, and sleep in a bed. Some fairies are the companion of a person, their
/// hero: such a fairy flies beside the hero's head, and comes back there at each visit.
/// </summary>
/// <remarks>
/// At any time, one of these is true:
/// <list type="bullet">
/// <item>A finger holds her (<see cref="_isHeld"/>).</item>
/// <item>She is in a socket, such as a seat, a bed or somebody's hand.</item>
/// <item>She flies at her hero's shoulder, and moves along with them (<see cref="IsWithHero"/>).</item>
/// <item>She flies by herself at a place of the room. A companion may wait there for her hero (<see cref="_isWaitingForHero"/>).</item>
/// </list>
/// </remarks>
[Saved]
public sealed partial class LumaretGlisk : Prop
{
    // Whether she may have gone through a door since the last load: a finger has held her over one, or has held her while another finger
    // opened one. Then flyingPosition may belong to another room. The next Start clears this.
    public bool overRoomNavigator;

    public LayerMask roomNavigatorLayer; // not used, but part of the save format
    public bool wasFlying; // she flies, or flew when the room was saved
    public Vector3 flyingPosition; // in the world: the lowest point of her last flight by herself, in which she went up and down
    public SpriteRenderer? standingDress;
    public SpriteRenderer? sittingDress;
    public Color defaultColor = Color.White; // the present colour of her dress
    public Transform? sitState; // her picture while she sits
    public Transform? standingState; // her picture while she stands or flies
    public Transform? sleepState; // her picture while she sleeps
    public bool isGlisk; // see IsCompanion; the other fields below are only for companions
    public string attachedCharacter = "testing something"; // the name of her hero; the default is nobody's name
    public bool wasTouched; // a finger has taken her away from her hero; this may stay set when the two are together again

    private Draggable _draggable = null!;
    private DraggableSocketHandler _socketHandler = null!;
    private RoomManager? _rooms;
    private Routine? _flight; // moves her up and down
    private bool _isHeld; // by a finger

    /// <summary>Whether she is the companion of a person.</summary>
    private bool IsCompanion => isGlisk;

    private bool IsFlying => _flight is { IsRunning: true };

    // Not in Start: a flower that has hidden her tells her to fly before that (CorvelleTwoEntranceFairy).
    protected override void WhenCreated()
    {
        _draggable = GameObject.GetRequiredComponent<Draggable>();
        _socketHandler = GameObject.GetRequiredComponent<DraggableSocketHandler>();
    }

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        ListenToFingersAndSockets();
        WatchDoors();
        if (IsCompanion) WatchStripOfPeople();

        if (IsWithHero) Transform.LocalRotation = Quaternion.Identity;
        if (IsWithHero || wasFlying) FlyOn();
        overRoomNavigator = false; // only after FlyOn, which asks for it
        WhenLoaded(SettleInRoom);
        BeforeSave(PrepareForSave);
        Returned += FlyOn; // she was hidden for a while, for example with her hero, which has stopped her flight
    }

    /// <summary>Shows her standing, which is also how she flies.</summary>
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
