using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// An arcade machine with a claw over toys behind glass. A lever moves the claw sideways. Once a coin is paid, a button sends it down. The
/// claw carries the first toy that it meets to the chute, from where it falls into the tray. If there is no toy under the claw, it comes
/// back empty.
/// </summary>
[Saved]
public partial class ClawMachine : Prop
{
    private const float SECONDS_BETWEEN_STEPS = 0.01f; // on the way down

    // Positions of the claw are in units from the pivot of its parent.
    public Transform claw = null!;
    public Transform? clawArm; // nothing reads this field, but it is part of the save format
    public Transform? clawHand1; // nothing reads this field, but it is part of the save format
    public Transform? clawHand2; // nothing reads this field, but it is part of the save format
    public Transform raycastOrigin = null!; // the point of the claw that has to meet a toy
    public Socket clawSocket = null!; // holds the toy that is carried
    public Socket coinSocket = null!;
    public Socket wonToySocket = null!; // the tray
    public Clickable clawMovingArm = null!; // the lever; its first child is the part that tilts
    public Clickable goDownButton = null!;
    public SortingGroup edgeColliderSorting = null!; // the front of the chute
    public ActionSpriteAnimator lightAnimation = null!; // plays when a toy is won
    public ActionGameObjectAnimator coinDisplay = null!; // executed when a coin is paid, reverted when it is used
    public ActionSpriteSwap[] smileyFaces = []; // the first shows that a toy is won, the second that none is
    public ActionAudioControl clawMovingLoopSound = null!;
    public ActionAudioControl dropPrizeSound = null!;
    public Vector2 minMaxClawXPosition; // X: the leftmost position, Y: the rightmost
    public Vector2 minMaxClawYPosition; // X: the lowest position; nothing reads Y
    public Vector2 minMaxSortingForEdgeCollider; // sorting order of the chute's front; X: while a prize falls behind it, Y: at other times
    public Vector2 dropPrizeClawPosition; // over the chute, where the claw rests
    public LayerMask raycastLayerMask; // the layers of toys
    public float moveSpeed = 0.02f; // units that the claw moves in each step
    public float timeToMoveToDropDownPosition = 0.5f; // seconds
    public float winLoseAnimationDuration = 2; // seconds
    public bool canMoveRight = true; // false when the claw has reached the right end
    public bool canMoveLeft = true; // false when the claw has reached the left end
    public bool hasCoin; // a coin is paid, and not used yet
    public bool hasToRotateStickRight = true; // false while the lever is tilted to the right
    public bool hasToRotateStickLeft = true; // false while the lever is tilted to the left

    private Collider2D _coinSlotCollider = null!;
    private Tween? _return; // the claw's way back to the chute

    protected override void Start()
    {
        BeforeSave(ResetOnRoomChange);
        _coinSlotCollider = coinSocket.zone!.zoneCollider;
        StartLever();
        WhenPressed(goDownButton, SendClawDown); // not WhenTapped, since small children leave the finger there
        WhenReceived(coinSocket, _ => TakeCoin());
        LetLeverGo();
        ShowChuteInFront(false);
        OpenCoinSlotUnlessPaid();
    }

    public void UseCoin()
    {
        hasCoin = false;
        coinDisplay.Revert();
    }

    /// <summary>Moves the claw down step by step, until it meets a toy or has reached the ground.</summary>
    public void MoveArmDown()
    {
        claw.Position -= claw.Up * moveSpeed;
        if (claw.LocalY <= minMaxClawYPosition.X)
        {
            MoveArmToDropDownPosition();
            Announce(won: false);
        }
        else if (FindToy() is { } toy)
        {
            Restart(ref _carrying, IE_BringToy(toy));
        }
        else
        {
            CallLater(nameof(MoveArmDown), SECONDS_BETWEEN_STEPS);
        }
    }

    public void ResetMachine()
    {
        LetChildrenPlay();
        MoveArmToDropDownPosition();
    }

    /// <summary>Ends a game before the room is saved. A toy that the claw was bringing comes into the tray at once.</summary>
    public void ResetOnRoomChange()
    {
        CancelCalls(nameof(MoveArmDown));
        StopRoutine(_carrying);
        StopRoutine(_announcing);
        DisableAllAnimations();
        ShowChuteInFront(false);
        HandOutAtOnce();
        SetArmPositionToDropDownPosition();
        LetChildrenPlay();
    }

    public void MoveArmToDropDownPosition()
    {
        LeaveEnds();
        _return?.Kill();
        _return = claw.TweenLocalPosition(dropPrizeClawPosition.WithZ(0), timeToMoveToDropDownPosition);
    }

    public void SetArmPositionToDropDownPosition()
    {
        LeaveEnds();
        _return?.Kill();
        claw.LocalPosition = dropPrizeClawPosition.WithZ(0);
    }

    private void LetChildrenPlay()
    {
        coinDisplay.GameObject.IsActiveSelf = true;
        OpenCoinSlotUnlessPaid();
        _leverCollider.IsEnabled = true;
    }

    private void TakeCoin()
    {
        hasCoin = true;
        coinDisplay.Execute();
        OpenCoinSlotUnlessPaid();
    }

    // The slot takes one coin for each game, also if the child leaves before that game: a second coin would be lost.
    private void OpenCoinSlotUnlessPaid() => _coinSlotCollider.IsEnabled = !hasCoin;

    private void SendClawDown()
    {
        if (!hasCoin) return;
        UseCoin();
        _leverCollider.IsEnabled = false;
        _coinSlotCollider.IsEnabled = false;
        _return?.Kill();
        MoveArmDown();
    }
}
