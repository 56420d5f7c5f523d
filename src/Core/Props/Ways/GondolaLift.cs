using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The cabin of a cable car. It glides away, and shrinks as if it went into the distance. Then the child's view goes to another room, and
/// the people in the cabin come along. The room may belong to another game. If it can't be reached, the cabin comes back.
/// </summary>
[Saved]
public class GondolaLift : Prop
{
    public const int SKI_RESORT_GAME_ID = 2012;

    private const float CAMERA_GLIDE_SECONDS = 10; // as long as a ride usually takes
    private const float ARRIVAL_LOCATION = 1; // where the view begins in the other room: at its right end

    // In these saved names, the "front cabin" is this cabin.
    public AnimationCurve frontCabinMovementCurve = AnimationCurve.Through((0, 0), (1, 1));
    public Vector2 frontCabineEndLocalPosition; // where the ride ends
    public float animationDuration = 10; // seconds that a ride takes
    public float cabinEndScaleValue = 0.3f; // the cabin's scale at the end of the ride
    public string goToRoomName = ""; // a room of this game; if there is none of that name, one of the ski resort's game
    public Clickable? blockerClickable; // lies over the cabin and catches touches during a ride
    public ActionGameObjectAnimator? doorAnimator; // its last picture is the open door
    public AudioClip? workingSoundAudioClip;
    public FrameworkEvent OnReset = new(); // the cabin is back at its start

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private AppManager? _appManager;
    private Tween? _cameraTween;
    private AudioController? _ridingSound;
    private bool _isRiding; // from the start of a ride until the cabin is put back

    // Before a save, the cabin lets everybody out, unless this is true. It becomes true at the end of a ride, just before the child goes to
    // the other room, and false again if the child stays here. The seats are a Shareable, which is saved in a file of its own with all who
    // sit there. From that file, the IntergameRoomTransferHandler of the other room's cabin loads them.
    private bool _takesPassengersAlong;

    // Without the sockets of the passengers themselves, such as their hands.
    private IEnumerable<Socket> Seats =>
        this.GetComponentsBelow<Socket>().Where(socket => socket.GetComponentAbove<Draggable>() is null);

    protected override void Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        if (runner is null || !runner.FillManager(ref _roomManager)) return;
        _saveManager = runner.GetManager<SaveManager>();
        _appManager = runner.GetManager<AppManager>();
        BeforeSave(ComeToRest);
        AfterPause(KeepPassengersHere);
        ResetCabin();
        _ridingSound = this.AllocateLoop(workingSoundAudioClip);
    }

    /// <summary>Puts the cabin back to where it waits.</summary>
    public void ResetCabin()
    {
        Transform.KillTweens();
        _cameraTween?.Kill();
        _ridingSound?.Stop();
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        _isRiding = false;
        SetBlocked(false);
        _roomManager?.CurrentRoom?.enableVerticalSlide = false; // the camera rises only to follow a ride
        OnReset?.Invoke();
    }

    /// <summary>Starts a ride, unless one is under way or the disk is full.</summary>
    public void StartMovingFrontCabin()
    {
        if (_isRiding) return;
        if (_roomManager == null || !RoomChange.CheckSpaceToSave())
        {
            ResetCabin(); // content has shut the doors for the ride, and opens them in OnReset
            return;
        }
        _isRiding = true;
        SetBlocked(true);
        MoveCabin();
        _ridingSound?.Play();
        FollowWithCamera(_roomManager);
    }

    /// <summary>Opens the cabin's doors, and lets people get in. Content calls this when the cabin is back at its start.</summary>
    public void OpenCabin()
    {
        // The animator would remember a command to open doors that are open already, and carry it out after the next load.
        if (doorAnimator != null && !IsAtEnd(doorAnimator)) doorAnimator.Execute();
        SetBlocked(false);
    }

    private static bool IsAtEnd(ActionBaseAnimator animator) =>
        !animator.IsRunning && animator.currentIndex >= animator.AnimationStatesCount - 1;

    private void MoveCabin()
    {
        Vector2 end = frontCabineEndLocalPosition;
        Transform.TweenLocalX(end.X, animationDuration).Eased(Ease.InSine);
        Transform.TweenLocalY(end.Y, animationDuration).Eased(frontCabinMovementCurve);
        Transform.TweenScale(cabinEndScaleValue, animationDuration).Eased(frontCabinMovementCurve).WhenComplete(Arrive);
    }

    private void FollowWithCamera(RoomManager roomManager)
    {
        Vector3 end = frontCabineEndLocalPosition.WithZ(0);
        if (Transform.Parent is { } station) end = station.ToWorld(end);
        MainCameraController camera = roomManager.GameCameraController;
        camera.MoveCamera(Transform.X);
        roomManager.CurrentRoom?.enableVerticalSlide = true;
        _cameraTween = camera.TweenCamera(end.X, end.Y, sendEvents: true, CAMERA_GLIDE_SECONDS).Eased(frontCabinMovementCurve);
    }

    private void Arrive()
    {
        _ridingSound?.Stop();
        if (TryToLeave()) return;
        KeepPassengersHere();
        ResetCabin();
    }

    /// <summary>Goes to the other room with the passengers.</summary>
    /// <returns>
    /// False if the child stays here: this game has no such room and the ski resort's game can't be opened, or the disk is full.
    /// </returns>
    private bool TryToLeave()
    {
        bool isRoomOfThisGame = _roomManager!.RoomExists(goToRoomName);
        if (!isRoomOfThisGame && _appManager?.IsAppInstalled(SKI_RESORT_GAME_ID) != true) return false;
        _takesPassengersAlong = true;
        return isRoomOfThisGame ? TryToGoToRoom() : TryToOpenApp();
    }

    private bool TryToGoToRoom()
    {
        _roomManager!.SaveUnloadAndGoToRoom(goToRoomName, ARRIVAL_LOCATION);
        return _roomManager.IsAboutToLeave;
    }

    private bool TryToOpenApp() => _saveManager!.OpenAppAtRoom(
        () => _saveManager.SetGoToRoomInfo(goToRoomName, ARRIVAL_LOCATION), () => _appManager!.OpenApp(SKI_RESORT_GAME_ID));

    private void KeepPassengersHere() => _takesPassengersAlong = false;

    // A ride that is under way when the room is saved ends where it began.
    private void ComeToRest()
    {
        ResetCabin();
        if (_takesPassengersAlong) return;
        foreach (Socket seat in Seats) seat.TryToRemoveAll(drop: true, supressWarnings: true);
    }

    /// <summary>Blocks the cabin or frees it. A blocked cabin takes neither touches nor passengers.</summary>
    private void SetBlocked(bool isBlocked)
    {
        blockerClickable?.clickableCollider.IsEnabled = isBlocked;
        foreach (Socket seat in Seats) seat.zone?.zoneCollider.IsEnabled = !isBlocked;
    }
}
