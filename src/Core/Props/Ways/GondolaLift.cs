using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The cabin of a cable car. It glides away, and shrinks as if it went into the distance. Then the child's view goes to another room, and
/// the people in the cabin come along. The room may belong to another game.
/// </summary>
[Saved]
public class GondolaLift : Prop
{
    public const int SKI_RESORT_GAME_ID = 2012;

    private const float CAMERA_GLIDE_SECONDS = 10;
    private const float ARRIVAL_LOCATION = 1; // where the view begins in the other room: at its right end

    public AnimationCurve frontCabinMovementCurve = AnimationCurve.Through((0, 0), (1, 1));
    public Vector2 frontCabineEndLocalPosition; // where the ride ends
    public float animationDuration = 10; // seconds
    public float cabinEndScaleValue = 0.3f;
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
    private bool _takesPassengersAlong;
    private bool _isAway;

    // Not the sockets of things in the cabin, such as people's hands.
    private IEnumerable<Socket> Seats =>
        this.GetComponentsBelow<Socket>().Where(socket => socket.GetComponentAbove<Draggable>() is null);

    protected override void Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        if (runner is null || !runner.FillManager(ref _roomManager)) return;
        _saveManager = runner.GetManager<SaveManager>();
        _appManager = runner.GetManager<AppManager>();
        BeforeSave(EndRide);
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
        _isAway = false;
        SetBlocked(false);
        _roomManager?.CurrentRoom?.enableVerticalSlide = false;
        OnReset?.Invoke();
    }

    public void StartMovingFrontCabin()
    {
        if (_isAway) return;
        if (_roomManager == null || !RoomChange.HasSpaceToSave())
        {
            ResetCabin();
            return;
        }
        _isAway = true;
        SetBlocked(true);
        Vector2 end = frontCabineEndLocalPosition;
        Vector2 endInWorld = (Transform.Parent?.ToWorld(end.WithZ(0)) ?? end.WithZ(0)).XY();
        Transform.TweenLocalX(end.X, animationDuration).Eased(Ease.InSine);
        Transform.TweenLocalY(end.Y, animationDuration).Eased(frontCabinMovementCurve);
        Transform.TweenScale(cabinEndScaleValue, animationDuration).Eased(frontCabinMovementCurve).WhenComplete(Arrive);
        _ridingSound?.Play();
        FollowWithCamera(_roomManager, endInWorld);
    }

    public void OpenCabin()
    {
        // The animator would remember a command to open doors that are open already, and carry it out after the next load.
        if (doorAnimator != null && !IsAtEnd(doorAnimator)) doorAnimator.Execute();
        SetBlocked(false);
    }

    private static bool IsAtEnd(ActionBaseAnimator animator) =>
        !animator.IsRunning && animator.currentIndex >= animator.AnimationStatesCount - 1;

    private void FollowWithCamera(RoomManager roomManager, Vector2 end)
    {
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

    /// <summary>
    /// Goes to the other room with the passengers. They stay here if there is no such room, and the other game is missing.
    /// </summary>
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

    private void EndRide()
    {
        ResetCabin();
        if (_takesPassengersAlong) return;
        foreach (Socket seat in Seats) seat.TryToRemoveAll(drop: true, supressWarnings: true);
    }

    /// <summary>Sets whether the cabin takes neither touches nor passengers.</summary>
    private void SetBlocked(bool isBlocked)
    {
        blockerClickable?.clickableCollider.IsEnabled = isBlocked;
        foreach (Socket seat in Seats) seat.zone?.zoneCollider.IsEnabled = !isBlocked;
    }
}
