using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A sleigh that first shows itself all over the sky, then lands in the middle of the street with a rider and a bag of toys, and
/// at last climbs away. Nothing can be touched while it flies.
/// </summary>
[Saved]
public sealed partial class SantaVehicleTask : ShareableVehicleTask
{
    public const float _middleOfTheScreen = 1116.49f; // where it lands
    public const int defaultSortingOrder = 27234;

    private const float LOOKS_AT_HEIGHT_EVERY = 0.2f; // seconds
    private const float FLIES_OUT_FOR = 0.75f; // seconds
    private const float BESIDE_THE_START = 10;
    private const float BESIDE_THE_PARKING = 20;
    private const float BEFORE_THE_END = 10;
    private const float FLIES_OUT_BY = 13;
    private const float OUT_OF_SIGHT = 3;
    private const int DELIGHTED = 1; // the rider's look

    public enum SantaVehicleStates { LeftRightAnimation, GoingDown, Landed, GoingUp, CameraGoingDown, Finished }

    public Socket characterSocket = null!;
    public Socket bagSocket = null!;
    public float moveSpeed = 5; // units a second
    public CharacterTag? characterTag;
    public ParticleSystemEntity[] trailPSEntities = [];
    public SortingGroup vehicleSortingGroup = null!;
    public Animator[] reindeerAnimators = [];
    public float randomIdleAnimationInterval;
    public float changeRunAnimationHeight; // above it the reindeer float
    public float topYPosition;
    public float bottomYPosition;
    public Vector2 middleOfSceneForCameraReset;
    public AudioClip? idle3AnimationSound;
    public AudioClip? santaComesIn;
    public AudioClip? santaGoesOut;
    public AudioClip? santaBells;
    public Transform baseTransform = null!; // all that the show moves
    public Vector2 startPosition;
    public float waitBetweenAnimations = 0.2f;
    public ActionTransform[] movementActionTransforms = []; // the passes of the show; the next three have an entry for each
    public int[] movementSortingOrders = [];
    public Vector2[] movementScales = [];
    public float[] santaBellsVolumes = [];
    public SantaVehicleStates currentSantaVehicleState;

    private Routine? _show;
    private Routine? _departure;
    private Tween? _cameraReset;

    protected override CharacterTag? DriverTag => characterTag;

    private bool IsLeaving => currentSantaVehicleState is SantaVehicleStates.GoingUp or SantaVehicleStates.CameraGoingDown;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (roomManager is not { } rooms) return;
        rooms.OnRoomBeforeSave += OnBeforeRoomChange;
        rooms.OnRoomLoaded += OnRoomLoaded;
        rooms.OnSimpleUnfocusFocus += OnSimpleUnfocusFocus;
        ManageInputs(true);
        WhenGone(() =>
        {
            rooms.OnRoomBeforeSave -= OnBeforeRoomChange;
            rooms.OnRoomLoaded -= OnRoomLoaded;
            rooms.OnSimpleUnfocusFocus -= OnSimpleUnfocusFocus;
            _bells.OrNone()?.Stop();
        });
    }

    protected override void Start()
    {
        // It is never saved with the street: its file keeps it.
        if (roomManager?.CurrentRoom is { StaticHierarchy.IsAssigned: true } room)
            Scenes.Move(GameObject, room.StaticHierarchy.Find());
        vehicleSortingGroup.SortingOrder = defaultSortingOrder;
        RemoveDuplicateCharacters();
        if (!IsTaskForCurrentGame && vehicleState == State.Left) vehicleState = State.Start;
    }

    public override void Execute(int gameId)
    {
        StopInView();
        RefillBag();
        AddCharacterToSocket(disableAllElements: true);
        base.Execute(gameId);
    }

    public override void Revert()
    {
        DispatchOnRevertStarted();
        PlayEngineSound();
        StopVehicleTween();
        vehicleTween = Transform.TweenLocalX(Street.LeftLimit, moveSpeed).SpeedBased().Eased(Ease.Linear)
            .WhenComplete(Tweener_RevertTaskComplete);
    }

    public override void LeaveScene()
    {
        SetSolid(false);
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    public override void DiscardSockets()
    {
        Debug.Log("Discard sockets");
        LetGo(characterSocket, characterSocket.Elements);
        ThrowOutStreetThings();
    }

    // It has no wheels, and lands in its own way.
    public override void StartMovingAnimation() { }

    public override void StopMovingAnimation() { }

    public override void TweenCamera(float gotoX) { }

    public override void Tweener_ExecuteTaskComplete() { }

    /// <summary>A sleigh in the air lands at once, and one that leaves is gone.</summary>
    public void ResetAll()
    {
        if (!IsInStreet) return;
        roomManager!.GameCameraController.StopTweenCamera();
        StopVehicleTween();
        StopCameraTween();
        _cameraReset?.Kill();
        _bells.OrNone()?.Stop();
        foreach (ActionTransform pass in movementActionTransforms)
        {
            pass.Revert();
            pass.Halt(finish: false);
        }
        baseTransform.LocalPosition = Vector3.Zero;
        if (!IsLeaving) LetOutInStreet(); // from where the sleigh is now, not from the sky

        switch (currentSantaVehicleState)
        {
            case SantaVehicleStates.LeftRightAnimation or SantaVehicleStates.GoingDown when vehicleState is State.Start or State.Execute:
                StopRoutine(_show);
                LookAt(_middleOfTheScreen, bottomYPosition);
                baseTransform.LocalScale = new Vector3(1, 1, 0);
                vehicleSortingGroup.SortingOrder = defaultSortingOrder;
                Transform.Position = new Vector3(_middleOfTheScreen, bottomYPosition, 0);
                VehicleLanded();
                break;
            case SantaVehicleStates.GoingUp or SantaVehicleStates.CameraGoingDown:
                vehicleState = State.Left;
                StopRoutine(_departure);
                LookAt(_middleOfTheScreen, bottomYPosition);
                ManageTrailEntities(play: false, clear: true);
                Transform.Position = new Vector3(FinalPosition + OUT_OF_SIGHT, topYPosition, 0);
                VehicleDoneReset();
                phoneSystemManager?.EndActiveTask();
                Tweener_GoToEndPositionComplete();
                break;
        }
    }

    public void OnBeforeRoomChange(Room room) => ResetAll();

    public void OnRoomLoaded(Room room)
    {
        Debug.Log("OnRoomLoaded");
        SeatRiderAgain();
    }

    public void OnSimpleUnfocusFocus()
    {
        Debug.Log($"OnSimpleUnfocusFocus: {currentSantaVehicleState}");
        SeatRiderAgain();
    }

    private void SeatRiderAgain()
    {
        if (currentSantaVehicleState == SantaVehicleStates.Landed) AddCharacterToSocket(disableAllElements: false);
    }
}
