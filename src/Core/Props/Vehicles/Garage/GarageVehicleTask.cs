using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A car that lives in a garage. It can be sent out into the street, or called there by the phone. It leaves the street in the direction in
/// which it faces.
/// </summary>
[Saved]
public sealed partial class GarageVehicleTask : ShareableVehicleTask
{
    public const float DEFAULT_Y_POSITION_ON_STREET = 1.961f; // units

    public float garageXPositionOnStreet; // the x of the garage's door in the street; 0 for the beginning of the street
    public float garageXStartPosition; // the x outside the gate, seen in the garage
    public float garageXGoToPosition; // the x of the platform in the garage
    public string[] garageStreetBundleIds = []; // the identifiers of the games whose streets have this garage
    public ActionBaseAnimator[] doorAnimators = [];
    public Socket[] sockets = [];
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    private Clickable[] _doorHandles = [];
    private AudioController? _openingSound;
    private AudioController? _closingSound;

    protected override bool OpensOtherApp => true;

    private bool IsFacingLeft => Transform.LocalScale.X < 0;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _doorHandles = HandlesOf(doorAnimators);
        if (IsInStreet)
        {
            float x = vehicleState == State.Wait ? Transform.LocalPosition.X : InitialPosition;
            Transform.LocalPosition = new Vector3(x, DEFAULT_Y_POSITION_ON_STREET, 0);
        }
        InitDoorSounds();
        EnableDoors(); // they were off when the car left the street
        EnableChairSocketColliders();
        foreach (Socket seat in sockets)
        {
            LimitToOnePerson(seat);
            WhenReceived(seat, passenger => passenger.GetComponent<CharacterController>()?.FreezeLimbs());
            WhenRemoved(seat, passenger => passenger.GetComponent<CharacterController>()?.UnfreezeLimbs());
        }
        if (IsInStreet)
        {
            AfterPause(GiveUpGoingHome);
            CloseDoors();
        }
        else
        {
            Array.ForEach(doorAnimators, Shut); // without a sound, which would be heard from all cars at each visit to the garage
        }
    }

    /// <summary>Lets the car drive into the street, or in at the gate of the garage.</summary>
    public override void Execute(int gameId)
    {
        if (IsInStreet)
        {
            ChooseStopInView();
            if (Transform.LocalPosition.X < gotoPositionX) LookRight();
            else LookLeft();
        }
        else
        {
            LookLeft();
            Transform.LocalPosition = new Vector3(garageXStartPosition, Transform.LocalPosition.Y, 0);
            gotoPositionX = garageXGoToPosition;
        }
        CloseDoors();
        base.Execute(gameId);
    }

    /// <summary>The car has arrived.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        EnableDoors();
        OpenDoors();
        EnableChairSocketColliders();
        base.Tweener_ExecuteTaskComplete();
        gameId = 0;
    }

    public override void StartLeaveTheSceneProcess()
    {
        if (IsInStreet) base.StartLeaveTheSceneProcess();
    }

    /// <summary>Shuts the car, and drives off.</summary>
    public override void LeaveScene()
    {
        CancelCalls(nameof(StartLeaveTheSceneProcess));
        SetSolid(false);
        DisableChairSocketColliders();
        DisableDoors();
        Play(doorCloseSound);
        CloseDoors();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: false);
    }

    public override void GoToEndPosition(int gameId)
    {
        this.gameId = gameId;
        if (!IsTaskForCurrentGame) vehicleState = State.LeaveForAnotherGame;
        base.GoToEndPosition(gameId);
    }

    public override void GoToEndPosition(bool tweenCamera)
    {
        if (!IsTaskForCurrentGame) vehicleState = State.LeaveForAnotherGame;
        if (IsInStreet) GoToEndPositionInEntrance();
        else GoToEndPositionInGarage();
    }

    /// <summary>Drives out of the street.</summary>
    public void GoToEndPositionInEntrance() => DriveOutTo(GoesHome ? OutOfView : StreetsEnd);

    /// <summary>Drives out at the gate of the garage.</summary>
    public void GoToEndPositionInGarage()
    {
        CloseDoors();
        if (IsTaskForCurrentGame) AddTaskToJson(); // this note makes the car arrive in the street
        DriveOutTo(garageXStartPosition);
    }

    /// <summary>The car has left the street or the garage. The child may follow it to the other.</summary>
    public override void Tweener_GoToEndPositionComplete()
    {
        Stop(playSound: false);
        DispatchOnExecuteEnded();
        if (IsInStreet)
        {
            if (!GoesHome || !TryToTakeChildHome()) EndInStreet();
        }
        else if (IsTaskForCurrentGame)
        {
            if (garageXPositionOnStreet == 0) roomManager!.SaveUnloadAndGoToEntrance();
            else roomManager!.SaveUnloadAndGoToEntrance(garageXPositionOnStreet);
        }
        else if (vehicleState != State.Cancel)
        {
            vehicleState = State.LeaveForAnotherGame;
            AddTaskToJson();
        }
    }

    public override void DiscardSockets() => Array.ForEach(sockets, EmptySeat);

    /// <summary>Lets people get out. Things that were packed into the car stay in it.</summary>
    public void LetPeopleOut()
    {
        foreach (Socket seat in sockets.Where(seat => seat.OrNone()?.GetComponentBelow<CharacterController>() is not null)) EmptySeat(seat);
    }

    /// <summary>Reserves players for the sounds of the doors.</summary>
    public void InitDoorSounds()
    {
        _openingSound = ReservePlayer(doorOpenSound);
        _closingSound = ReservePlayer(doorCloseSound);
    }

    /// <summary>Lets fingers put people into the seats.</summary>
    public void EnableChairSocketColliders() => Array.ForEach(sockets, seat => SetBoardable(seat, true));

    /// <summary>Keeps fingers from putting people into the seats.</summary>
    public void DisableChairSocketColliders() => Array.ForEach(sockets, seat => SetBoardable(seat, false));

    public void OpenDoors()
    {
        _openingSound.OrNone()?.Play();
        Array.ForEach(doorAnimators, Open);
    }

    public void CloseDoors()
    {
        if (IsInStreet || Array.Exists(doorAnimators, IsOpen)) _closingSound.OrNone()?.Play();
        Array.ForEach(doorAnimators, Shut);
    }

    /// <summary>Lets fingers open and shut the doors.</summary>
    public void EnableDoors() => Array.ForEach(_doorHandles, door => SetTouchable(door, true));

    /// <summary>Keeps fingers from opening and shutting the doors.</summary>
    public void DisableDoors() => Array.ForEach(_doorHandles, door => SetTouchable(door, false));

    public void LookLeft() => Transform.LocalScale = new Vector3(-1, 1, 1);

    public void LookRight() => Transform.LocalScale = Vector3.One;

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

    private AudioController? ReservePlayer(AudioClip? clip) =>
        clip == null ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, target: Transform);
}
