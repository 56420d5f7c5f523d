using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A car that lives in a garage. It can be sent out into the street, or called there by the phone. It leaves the street in the direction in
/// which it faces.
/// </summary>
/// <remarks>
/// In the street as in the garage, the car drives in from <see cref="Execute"/> to <see cref="Tweener_ExecuteTaskComplete"/>, and drives
/// out from <c>GoToEndPosition</c> to <see cref="Tweener_GoToEndPositionComplete"/>, which takes the child along. The garage's gate
/// (<see cref="CarServiceSendToStreet"/>) sends it into the street, and the phone's button sends it away from there. Where the two rooms
/// differ, most methods only choose between one for the street and one for the garage.
/// </remarks>
[Saved]
public sealed partial class GarageVehicleTask : ShareableVehicleTask
{
    public const float DEFAULT_Y_POSITION_ON_STREET = 1.961f; // units: the height of the car's pivot while its wheels are on the road

    public float garageXPositionOnStreet; // the x of the garage's door in the street; 0 if it has none
    public float garageXStartPosition; // the x outside the gate, seen in the garage
    public float garageXGoToPosition; // the x of the platform in the garage
    public string[] garageStreetBundleIds = []; // the identifiers of the games whose streets have this garage
    public ActionBaseAnimator[] doorAnimators = [];
    public Socket[] sockets = [];
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    protected override bool OpensOtherApp => true;

    private bool IsFacingLeft => Transform.LocalScale.X < 0;

    private bool HasDoorInStreet => garageXPositionOnStreet != 0;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _doorHandles = HandlesOf(doorAnimators);
        if (IsInStreet) PutOnRoad();
        InitDoorSounds();
        EnableDoors(); // they were off when the car left the street
        EnableChairSocketColliders();
        foreach (Socket seat in sockets) HoldStillIn(seat);
        if (IsInStreet)
        {
            AfterPause(GiveUpGoingHome);
            CloseDoors();
        }
        else
        {
            ShutSilently(); // otherwise, the doors of all cars would be heard at each visit to the garage
        }
    }

    /// <summary>Puts the car where it waits in the street, or beyond the end of the street if it has yet to drive in.</summary>
    private void PutOnRoad()
    {
        float x = vehicleState == State.Wait ? Transform.LocalPosition.X : InitialPosition;
        Transform.LocalPosition = new Vector3(x, DEFAULT_Y_POSITION_ON_STREET, 0);
    }

    /// <summary>Makes the car drive into the street, or in at the gate of the garage.</summary>
    /// <param name="gameId">The game to which it drives when it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        if (IsInStreet) PrepareWayIntoStreet();
        else PrepareWayIntoGarage();
        CloseDoors();
        base.Execute(gameId);
    }

    private void PrepareWayIntoStreet()
    {
        ChooseStopInView();
        if (Transform.LocalPosition.X < gotoPositionX) LookRight();
        else LookLeft();
    }

    private void PrepareWayIntoGarage()
    {
        LookLeft();
        Transform.LocalPosition = new Vector3(garageXStartPosition, Transform.LocalPosition.Y, 0);
        gotoPositionX = garageXGoToPosition;
    }

    /// <summary>Opens the car when it has arrived in the street or on the platform.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        EnableDoors();
        OpenDoors();
        EnableChairSocketColliders();
        base.Tweener_ExecuteTaskComplete();
        gameId = 0; // the drive is over, and the next one may lead elsewhere
    }

    /// <summary>Sends the car away from the street. In the garage, this does nothing.</summary>
    public override void StartLeaveTheSceneProcess()
    {
        if (IsInStreet) base.StartLeaveTheSceneProcess();
    }

    /// <summary>Shuts the car, and makes it drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        DisableChairSocketColliders();
        DisableDoors();
        Play(doorCloseSound);
        CloseDoors();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: false);
    }

    /// <summary>Makes the car drive out of the street or the garage.</summary>
    /// <param name="tweenCamera">Not used: the view doesn't follow the car.</param>
    public override void GoToEndPosition(bool tweenCamera)
    {
        if (!IsTaskForCurrentGame) vehicleState = State.LeaveForAnotherGame;
        if (IsInStreet) GoToEndPositionInEntrance();
        else GoToEndPositionInGarage();
    }

    /// <summary>Drives out of the street.</summary>
    public void GoToEndPositionInEntrance()
    {
        bool goesHome = FindHome() is not null;
        DriveOutTo(goesHome ? OutOfViewX : StreetEndX);
    }

    /// <summary>Drives out at the gate of the garage.</summary>
    public void GoToEndPositionInGarage()
    {
        CloseDoors();
        if (IsTaskForCurrentGame) AddTaskToJson(); // notes that the street is to let the car drive in
        DriveOutTo(garageXStartPosition);
    }

    /// <summary>Takes the child along when the car has left the garage, and also when it drives home from the street.</summary>
    public override void Tweener_GoToEndPositionComplete()
    {
        Stop(playSound: false);
        DispatchOnExecuteEnded();
        if (IsInStreet) EndDriveOutOfStreet();
        else EndDriveOutOfGarage();
    }

    private void EndDriveOutOfStreet()
    {
        // FindHome is asked once more, because another vehicle may have been called since the car set off.
        bool goesHome = FindHome() is { } garage && TryToTakeChildTo(garage);
        if (!goesHome) EndInStreet();
    }

    private void EndDriveOutOfGarage()
    {
        if (IsTaskForCurrentGame)
        {
            TakeChildToStreet();
            return;
        }
        bool wasCalledOff = vehicleState == State.Cancel;
        if (wasCalledOff) return;
        vehicleState = State.LeaveForAnotherGame;
        AddTaskToJson(); // by which the other game lets the car drive in
    }

    private void TakeChildToStreet()
    {
        if (HasDoorInStreet) roomManager!.SaveUnloadAndGoToEntrance(garageXPositionOnStreet);
        else roomManager!.SaveUnloadAndGoToEntrance();
    }

    public void LookLeft() => Transform.LocalScale = new Vector3(-1, 1, 1);

    public void LookRight() => Transform.LocalScale = Vector3.One;

    /// <summary>Sets how far the car is on its way. The garage does this for cars that don't get there by driving.</summary>
    public void OverrideVehicleState(State state) => vehicleState = state;

    /// <summary>Whether the street of this game has the car's garage.</summary>
    public bool IsInStreetWithGarage() => garageStreetBundleIds.Contains(Platform.Current.AppIdentifier);

    private void DriveOutTo(float x)
    {
        HideNavigation();
        PlayEngineSound();
        StartMovingAnimation();
        DriveTo(x, Ease.InSine, FinishDrivingOut);
    }
}
