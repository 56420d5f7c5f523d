using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A claw over toys behind glass. Its lever moves it sideways and, for a coin, its button sends it down. It carries the first toy
/// that it meets to the chute, or comes back empty.
/// </summary>
[Saved]
public partial class ClawMachine : Prop
{
    private const float LEVER_TILT = 40; // degrees
    private const float NEXT_STEP_AFTER = 0.01f; // seconds

    // Positions of the claw are local.
    public Transform claw = null!;
    // Its pictures; only the save format asks for them.
    public Transform? clawArm;
    public Transform? clawHand1;
    public Transform? clawHand2;
    public Transform raycastOrigin = null!; // what is under it is grabbed
    public Socket clawSocket = null!;
    public Socket coinSocket = null!;
    public Socket wonToySocket = null!; // the tray
    public Clickable clawMovingArm = null!; // the lever, with the part that tilts as its first child
    public Clickable goDownButton = null!;
    public SortingGroup edgeColliderSorting = null!; // the chute's front
    public ActionSpriteAnimator lightAnimation = null!;
    public ActionGameObjectAnimator coinDisplay = null!;
    public ActionSpriteSwap[] smileyFaces = []; // of a win, of a loss
    public ActionAudioControl clawMovingLoopSound = null!;
    public ActionAudioControl dropPrizeSound = null!;
    public Vector2 minMaxClawXPosition;
    public Vector2 minMaxClawYPosition; // x: the lowest
    public Vector2 minMaxSortingForEdgeCollider; // x: while a prize falls; y: else
    public Vector2 dropPrizeClawPosition; // at rest, over the chute
    public LayerMask raycastLayerMask;
    public float moveSpeed = 0.02f; // units a step
    public float timeToMoveToDropDownPosition = 0.5f; // seconds
    public float winLoseAnimationDuration = 2; // seconds
    public bool canMoveRight = true;
    public bool canMoveLeft = true;
    public bool hasCoin;
    public bool hasToRotateStickRight = true;
    public bool hasToRotateStickLeft = true;

    private Collider2D coinSocketCollider = null!;
    private Collider2D clawMovingArmCollider = null!;
    private Transform leverTransform = null!;
    private Tween? _return;

    protected override void Start()
    {
        BeforeSave(ResetOnRoomChange);
        coinSocketCollider = coinSocket.zone!.zoneCollider;
        clawMovingArmCollider = clawMovingArm.clickableCollider;
        leverTransform = clawMovingArm.Transform.GetChild(0);
        WhenPressed(clawMovingArm, clawMovingLoopSound.Execute);
        WhenHeld(clawMovingArm, MoveLever);
        WhenReleased(clawMovingArm, _ => LetLeverGo());
        WhenPressed(goDownButton, PressButton); // no tap: small hands press for longer
        WhenReceived(coinSocket, _ => TakeCoin());
        LetLeverGo();
        ShowChuteInFront(false);
        OpenCoinSlot();
    }

    public void UseCoin()
    {
        hasCoin = false;
        coinDisplay.Revert();
    }

    /// <summary>One step down, and then the next, until it meets a toy or the ground.</summary>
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
            CallLater(nameof(MoveArmDown), NEXT_STEP_AFTER);
        }
    }

    public void ResetMachine()
    {
        TakePlayers();
        MoveArmToDropDownPosition();
    }

    /// <summary>A save finds it at rest, with the toy that it held in the tray.</summary>
    public void ResetOnRoomChange()
    {
        CancelCalls(nameof(MoveArmDown));
        StopRoutine(_carrying);
        StopRoutine(_announcing);
        DisableAllAnimations();
        ShowChuteInFront(false);
        HandOutAtOnce();
        SetArmPositionToDropDownPosition();
        TakePlayers();
    }

    public void MoveArmToDropDownPosition()
    {
        canMoveLeft = canMoveRight = true;
        _return?.Kill();
        _return = claw.TweenLocalPosition(dropPrizeClawPosition.WithZ(0), timeToMoveToDropDownPosition);
    }

    public void SetArmPositionToDropDownPosition()
    {
        canMoveLeft = canMoveRight = true;
        _return?.Kill();
        claw.LocalPosition = dropPrizeClawPosition.WithZ(0);
    }

    private void TakePlayers()
    {
        coinDisplay.GameObject.IsActiveSelf = true;
        OpenCoinSlot();
        clawMovingArmCollider.IsEnabled = true;
    }

    private void TakeCoin()
    {
        hasCoin = true;
        coinDisplay.Execute();
        OpenCoinSlot();
    }

    // A coin that is paid waits for its game, also if the child leaves: another one would be lost.
    private void OpenCoinSlot() => coinSocketCollider.IsEnabled = !hasCoin;

    private void PressButton()
    {
        clawMovingArmCollider.IsEnabled = false;
        if (!hasCoin) return;
        UseCoin();
        coinSocketCollider.IsEnabled = false;
        _return?.Kill();
        MoveArmDown();
    }

    private void MoveLever(Vector2 finger)
    {
        if (!clawMovingArmCollider.IsEnabled) return; // a second finger has pressed the button
        float way = finger.X - clawMovingArm.Transform.X;
        if (way < 0) MoveLeft();
        else if (way > 0) MoveRight();
    }

    private void MoveLeft()
    {
        if (hasToRotateStickLeft) leverTransform.LocalAngle = LEVER_TILT;
        hasToRotateStickLeft = false;
        hasToRotateStickRight = true;
        if (!canMoveLeft) return;

        canMoveLeft = claw.LocalX > minMaxClawXPosition.X;
        if (canMoveLeft) StepSideways(-moveSpeed);
        else claw.LocalPosition = new Vector3(minMaxClawXPosition.X, claw.LocalY, 0);
        canMoveRight |= canMoveLeft;
    }

    private void MoveRight()
    {
        if (hasToRotateStickRight) leverTransform.LocalAngle = -LEVER_TILT;
        hasToRotateStickRight = false;
        hasToRotateStickLeft = true;
        if (!canMoveRight) return;

        canMoveRight = claw.LocalX < minMaxClawXPosition.Y;
        if (canMoveRight) StepSideways(moveSpeed);
        else claw.LocalPosition = new Vector3(minMaxClawXPosition.Y, claw.LocalY, 0);
        canMoveLeft |= canMoveRight;
    }

    private void StepSideways(float way)
    {
        _return?.Kill();
        claw.Position += claw.Right * way;
    }

    private void LetLeverGo()
    {
        clawMovingLoopSound.Revert();
        hasToRotateStickLeft = hasToRotateStickRight = true;
        leverTransform.LocalAngle = 0;
    }
}
