using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Lives in a garage, drives out into the street when it is repaired, and leaves the way it looks.</summary>
[Saved]
public sealed partial class GarageVehicleTask : ShareableVehicleTask
{
    public const float DEFAULT_Y_POSITION_ON_STREET = 1.961f;

    public float garageXPositionOnStreet; // where the child comes out with it; 0 for the street's start
    public float garageXStartPosition; // outside the garage
    public float garageXGoToPosition; // where it stands in there
    public string[] garageStreetBundleIds = [];
    public ActionBaseAnimator[] doorAnimators = [];
    public Socket[] sockets = [];
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    private Clickable[] _doorsClickables = [];
    private AudioController? openAudio;
    private AudioController? closeAudio;

    protected override bool OpensOtherApp => true;

    private bool IsFacingLeft => Transform.LocalScale.X < 0;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _doorsClickables = HandlesOf(doorAnimators);
        if (IsInStreet)
        {
            float x = vehicleState == State.Wait ? Transform.LocalPosition.X : InitialPosition;
            Transform.LocalPosition = new Vector3(x, DEFAULT_Y_POSITION_ON_STREET, 0);
        }
        InitDoorSounds();
        EnableDoors(); // it has left the street with them asleep
        EnableChairSocketColliders();
        foreach (Socket seat in sockets)
        {
            SeatsOne(seat);
            WhenReceived(seat, passenger => passenger.GetComponent<CharacterController>()?.FreezeLimbs());
            WhenRemoved(seat, passenger => passenger.GetComponent<CharacterController>()?.UnfreezeLimbs());
        }
        if (IsInStreet) AfterPause(GiveUpGoingHome);
        if (IsInStreet) CloseDoors();
        else Array.ForEach(doorAnimators, Shut); // silently, or all that wait in a garage would clunk at each visit
    }

    public override void Execute(int gameId)
    {
        if (IsInStreet)
        {
            StopInView();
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

    public void GoToEndPositionInEntrance() => DriveOutTo(GoesHome ? OutOfView : StreetsEnd);

    public void GoToEndPositionInGarage()
    {
        CloseDoors();
        if (IsTaskForCurrentGame) AddTaskToJson(); // it arrives in the street
        DriveOutTo(garageXStartPosition);
    }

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

    public override void DiscardSockets() => Array.ForEach(sockets, Empty);

    /// <summary>What was packed into it stays there.</summary>
    public void LetPeopleOut()
    {
        foreach (Socket seat in sockets.Where(seat => seat.OrNone()?.GetComponentBelow<CharacterController>() is not null)) Empty(seat);
    }

    public void InitDoorSounds()
    {
        openAudio = Reserve(doorOpenSound);
        closeAudio = Reserve(doorCloseSound);
    }

    public void EnableChairSocketColliders() => Array.ForEach(sockets, seat => SetBoardable(seat, true));

    public void DisableChairSocketColliders() => Array.ForEach(sockets, seat => SetBoardable(seat, false));

    public void OpenDoors()
    {
        openAudio.OrNone()?.Play();
        Array.ForEach(doorAnimators, Open);
    }

    public void CloseDoors()
    {
        if (IsInStreet || Array.Exists(doorAnimators, IsOpen)) closeAudio.OrNone()?.Play();
        Array.ForEach(doorAnimators, Shut);
    }

    public void EnableDoors() => Array.ForEach(_doorsClickables, door => SetTouchable(door, true));

    public void DisableDoors() => Array.ForEach(_doorsClickables, door => SetTouchable(door, false));

    public void LookLeft() => Transform.LocalScale = new Vector3(-1, 1, 1);

    public void LookRight() => Transform.LocalScale = Vector3.One;

    public void OverrideVehicleState(State state) => vehicleState = state;

    public bool IsInStreetWithGarage() => garageStreetBundleIds.Contains(Platform.Current.AppIdentifier);

    private void DriveOutTo(float x)
    {
        HideNavigation();
        PlayEngineSound();
        StartMovingAnimation();
        DriveTo(x, Ease.InSine, ArriveBeyondTheEnd);
    }

    private AudioController? Reserve(AudioClip? clip) =>
        clip == null ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, target: Transform);
}
