using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// An arcade machine with a claw over toys behind glass. A lever moves the claw sideways. Once a coin is paid, a button sends it down. The
/// claw carries the first toy that it meets to the chute, from where it falls into the tray. If there is no toy under the claw, it comes
/// back empty.
/// </summary>
/// <remarks>
/// A game: <see cref="SendClawDown"/> uses the coin. <see cref="MoveArmDown"/> moves the claw until it meets a toy or the ground. If it has
/// met a toy, <see cref="IE_BringToy"/> brings that to the tray. Meanwhile <see cref="IE_EndGame"/> shows whether the child has won, and
/// then makes the machine ready again. A save ends all this at once with <see cref="ResetOnRoomChange"/>.
/// </remarks>
[Saved]
public partial class ClawMachine : Prop
{
    private const float SECONDS_BETWEEN_STEPS = 0.01f; // on the way down; less than a frame, so that there is a step in each frame

    // Nothing reads the fields that are marked as unused, but they are part of the save format. Positions of the claw are in units from the
    // pivot of its parent.
    public Transform claw = null!;
    public Transform? clawArm; // unused
    public Transform? clawHand1; // unused
    public Transform? clawHand2; // unused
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
    public Vector2 minMaxClawYPosition; // X: the lowest position; Y: unused
    public Vector2 minMaxSortingForEdgeCollider; // two sorting orders of the chute's front; X: while a prize falls behind it, Y: otherwise
    public Vector2 dropPrizeClawPosition; // over the chute, where the claw rests
    public LayerMask raycastLayerMask; // the layers of toys
    public float moveSpeed = 0.02f; // units that the claw moves in each frame, down or to the side
    public float timeToMoveToDropDownPosition = 0.5f; // seconds in which the claw comes back

    // Seconds for which the machine shows whether the child has won. The next game can begin then, so a prize must be in the tray before.
    public float winLoseAnimationDuration = 2;

    public bool canMoveRight = true; // false when the lever has moved the claw to the right end
    public bool canMoveLeft = true; // false when the lever has moved the claw to the left end
    public bool hasCoin; // a coin is paid, and not used yet
    public bool hasToRotateStickRight = true; // false while the lever is tilted to the right; saved, but nothing reads this
    public bool hasToRotateStickLeft = true; // false while the lever is tilted to the left; saved, but nothing reads this

    private Collider2D _coinSlotCollider = null!;
    private Tween? _return; // the claw's way back to the chute

    protected override void Start()
    {
        BeforeSave(ResetOnRoomChange);
        _coinSlotCollider = coinSocket.zone!.zoneCollider;
        StartLever();
        WhenPressed(goDownButton, SendClawDown); // not WhenTapped, since small children leave the finger there
        WhenReceived(coinSocket, _ => TakeCoin());
        ShowChuteInFront(false);
        UpdateCoinSlot();
    }

    /// <summary>Takes the coin that was paid. The next game needs another one.</summary>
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
            Restart(ref _announcing, IE_EndGame(isWon: false));
        }
        else if (FindToy() is { } toy)
        {
            Restart(ref _announcing, IE_EndGame(isWon: true));
            Restart(ref _bringing, IE_BringToy(toy));
        }
        else
        {
            CallLater(nameof(MoveArmDown), SECONDS_BETWEEN_STEPS);
        }
    }

    /// <summary>Makes the machine ready for the next game, wherever the claw is.</summary>
    public void ResetMachine()
    {
        EnableControls();
        MoveArmToDropDownPosition();
    }

    /// <summary>Ends a game before the room is saved. A toy that the claw was bringing comes into the tray at once.</summary>
    public void ResetOnRoomChange()
    {
        CancelCalls(nameof(MoveArmDown));
        StopRoutine(_bringing);
        StopRoutine(_announcing);
        DisableAllAnimations();
        ShowChuteInFront(false);
        HandOutAtOnce();
        SetArmPositionToDropDownPosition();
        EnableControls();
    }

    /// <summary>Lets the claw glide back to where it rests.</summary>
    public void MoveArmToDropDownPosition()
    {
        LeaveEnds();
        _return?.Kill();
        _return = claw.TweenLocalPosition(dropPrizeClawPosition.WithZ(0), timeToMoveToDropDownPosition);
    }

    /// <summary>Puts the claw at once to where it rests.</summary>
    public void SetArmPositionToDropDownPosition()
    {
        LeaveEnds();
        _return?.Kill();
        claw.LocalPosition = dropPrizeClawPosition.WithZ(0);
    }

    private void EnableControls()
    {
        coinDisplay.GameObject.IsActiveSelf = true;
        UpdateCoinSlot();
        _leverCollider.IsEnabled = true;
    }

    private void TakeCoin()
    {
        hasCoin = true;
        coinDisplay.Execute();
        UpdateCoinSlot();
    }

    /// <summary>
    /// Opens the coin slot, or closes it while a coin is paid and not used yet: a second one would be lost. This also holds after a load.
    /// </summary>
    private void UpdateCoinSlot() => _coinSlotCollider.IsEnabled = !hasCoin;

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
