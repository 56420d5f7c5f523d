using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A flying sleigh with reindeer. It first flies past in the sky a few times. Then it lands in the middle of the street, with a rider and a
/// bag of toys. When it is sent away, it climbs into the sky again. While it flies, the camera follows it, and fingers can touch nothing.
/// </summary>
[Saved]
public sealed partial class SantaVehicleTask : ShareableVehicleTask
{
    public const float _middleOfTheScreen = 1116.49f; // where the sleigh lands in the street: its x in the world, in units
    public const int defaultSortingOrder = 27234;

    private const float HEIGHT_CHECK_INTERVAL = 0.2f; // seconds
    private const float EXIT_SECONDS = 0.75f; // for which the sleigh flies on after its climb, until it is out of view
    private const float EXIT_DISTANCE = 13; // units that it flies on

    // Distances in units. They keep the sleigh out of sight, or bring it into view, at the ends of the street.
    private const float SHOW_OFFSET = 10; // to the left of the street's beginning, before the show
    private const float PARKING_OFFSET = 20; // to the left of the street's beginning, until the sleigh is called
    private const float CLIMB_END_OFFSET = 10; // to the left of the street's end
    private const float GONE_OFFSET = 3; // to the right of the street's end

    private const int DELIGHTED = 1; // the index of the rider's emotion

    /// <summary>
    /// The phases of a visit, in their order, with the method that begins each, and the vehicleState meanwhile. Before each save, <see
    /// cref="ResetAll"/> ends a flight, so that the sleigh has landed or is parked.
    /// </summary>
    public enum SantaVehicleStates
    {
        LeftRightAnimation, // SantaBeforeComingInAnimation (State.Start): the show, in which the sleigh flies past in the sky
        GoingDown, // StartTransitionFromStartToExecuteAfterTheComingInAnimation (State.Execute): it lands
        Landed, // VehicleLanded (State.Wait): it stands in the street, and the child plays with it
        GoingUp, // GoToEndPosition (State.Left): it climbs, and flies out of view
        CameraGoingDown, // SantaIsLeavingAnimation (State.Left): it is gone, and the camera returns to the street
        Finished, // VehicleDoneReset (State.Start, or State.Left after a save): it is parked until the next visit
    }

    public Socket characterSocket = null!; // the rider's seat
    public Socket bagSocket = null!; // the bag of toys
    public float moveSpeed = 5; // units a second
    public CharacterTag? characterTag; // names the rider
    public ParticleSystemEntity[] trailPSEntities = [];
    public SortingGroup vehicleSortingGroup = null!;
    public Animator[] reindeerAnimators = [];
    public float randomIdleAnimationInterval; // seconds between two movements of the waiting reindeer
    public float changeRunAnimationHeight; // units: above this height, the reindeer float; below it, they run
    public float topYPosition; // units: the height to which the sleigh climbs when it leaves
    public float bottomYPosition; // units: the height of the landed sleigh
    public Vector2 middleOfSceneForCameraReset; // where the camera looks before it returns to the street
    public AudioClip? idle3AnimationSound; // of a reindeer that rears up
    public AudioClip? santaComesIn;
    public AudioClip? santaGoesOut;
    public AudioClip? santaBells;
    public Transform baseTransform = null!; // the sleigh with the reindeer, which the show moves
    public Vector2 startPosition; // of the show, seen from this object
    public float waitBetweenAnimations = 0.2f; // seconds

    // The flights of the show. Each list has an entry for each flight. They are saved, and so can't become a list of records.
    public ActionTransform[] movementActionTransforms = [];
    public int[] movementSortingOrders = [];
    public Vector2[] movementScales = []; // the sleigh's size, with a negative width if it flies to the left
    public float[] santaBellsVolumes = [];

    // The phase of the visit. The phone knows only the vehicleState, which all vehicles have.
    public SantaVehicleStates currentSantaVehicleState;

    private Routine? _show;
    private Routine? _departure;
    private Tween? _cameraReset;

    protected override CharacterTag? DriverTag => characterTag;

    // This doesn't ask the vehicleState, because a sleigh that GoToEndPosition(int) has marked as sent away lands all the same.
    private bool IsComing => currentSantaVehicleState is SantaVehicleStates.LeftRightAnimation or SantaVehicleStates.GoingDown;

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
        // The sleigh has a save file of its own. So it is put among the scenery, which isn't saved with the street.
        if (roomManager?.CurrentRoom is { StaticHierarchy.IsAssigned: true } room)
            Scenes.Move(GameObject, room.StaticHierarchy.Find());
        vehicleSortingGroup.SortingOrder = defaultSortingOrder;
        base.Start();
    }

    /// <summary>Makes the sleigh come, with its rider and a full bag.</summary>
    /// <param name="gameId">The game to which it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        ChooseStopInView(); // other vehicles keep away from that stop, although the sleigh always lands at _middleOfTheScreen
        RefillBag();
        AddCharacterToSocket(disableAllElements: true);
        base.Execute(gameId);
    }

    /// <summary>Moves the sleigh to the left end of the street.</summary>
    public override void Revert()
    {
        DispatchOnRevertStarted();
        PlayEngineSound();
        StopVehicleTween();
        vehicleTween = Transform.TweenLocalX(Street.LeftLimit, moveSpeed).SpeedBased().Eased(Ease.Linear)
            .WhenComplete(Tweener_RevertTaskComplete);
    }

    /// <summary>Makes the sleigh climb into the sky.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Lets the rider get out, and drops the things that the child has put into the bag.</summary>
    public override void DiscardSockets()
    {
        Debug.Log("Discard sockets");
        LetGo(characterSocket, characterSocket.Elements);
        ThrowOutStreetThings();
    }

    // The sleigh has no wheels that turn.
    public override void StartMovingAnimation() { }

    public override void StopMovingAnimation() { }

    // MoveSleighAndCamera moves the camera.
    public override void TweenCamera(float gotoX) { }

    // VehicleLanded ends the arrival, also before a save: the base class then calls this, and ResetAll lands the sleigh.
    public override void Tweener_ExecuteTaskComplete() { }

    /// <summary>
    /// Brings the sleigh to rest before a save. One that comes has landed at once, and one that leaves is gone. Unless it leaves, the rider
    /// gets out, and the child's things are taken out of the bag.
    /// </summary>
    public void ResetAll()
    {
        if (!IsInStreet) return;
        StopFlight();
        if (IsLeaving)
        {
            LeaveAtOnce();
            return;
        }
        LetOutInStreet(); // only now, because things would fall from the sky before
        if (IsComing) LandAtOnce();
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

    /// <summary>Stops all movements of the sleigh and the camera, whatever phase they belong to.</summary>
    private void StopFlight()
    {
        roomManager!.GameCameraController.StopTweenCamera();
        StopVehicleTween();
        StopCameraTween();
        _cameraReset?.Kill();
        _bells.OrNone()?.Stop();
        foreach (ActionTransform flight in movementActionTransforms)
        {
            flight.Revert();
            flight.Halt(finish: false);
        }
        baseTransform.LocalPosition = Vector3.Zero;
    }

    /// <summary>Lands the sleigh without a flight.</summary>
    private void LandAtOnce()
    {
        StopRoutine(_show);
        LookAt(_middleOfTheScreen, bottomYPosition);
        baseTransform.LocalScale = new Vector3(1, 1, 0);
        vehicleSortingGroup.SortingOrder = defaultSortingOrder;
        Transform.Position = new Vector3(_middleOfTheScreen, bottomYPosition, 0);
        VehicleLanded();
    }

    /// <summary>Ends the visit without the rest of the flight.</summary>
    private void LeaveAtOnce()
    {
        vehicleState = State.Left;
        StopRoutine(_departure);
        LookAt(_middleOfTheScreen, bottomYPosition);
        ManageTrailEntities(play: false, clear: true);
        Transform.Position = new Vector3(FinalPosition + GONE_OFFSET, topYPosition, 0); // VehicleDoneReset lets people out at this height
        VehicleDoneReset();
        phoneSystemManager?.EndActiveTask(); // before listeners hear that the sleigh has stopped
        Tweener_GoToEndPositionComplete();
    }

    /// <summary>Puts the rider back into the landed sleigh. Saving the street has let them out.</summary>
    private void SeatRiderAgain()
    {
        if (currentSantaVehicleState == SantaVehicleStates.Landed) AddCharacterToSocket(disableAllElements: false);
    }
}
