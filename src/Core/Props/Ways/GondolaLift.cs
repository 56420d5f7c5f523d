using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The cabin of a cable car. It floats away until it is tiny, and the child goes along to where it leads, with whoever sits in it.
/// </summary>
[Saved]
public class GondolaLift : Prop
{
    public const int SKI_RESORT_GAME_ID = 2012;

    private const float CAMERA_FOLLOWS_FOR = 10; // seconds
    private const float ARRIVES_AT = 1; // of the other room's width

    public AnimationCurve frontCabinMovementCurve = AnimationCurve.Through((0, 0), (1, 1));
    public Vector2 frontCabineEndLocalPosition;
    public float animationDuration = 10; // seconds
    public float cabinEndScaleValue = 0.3f;
    public string goToRoomName = ""; // of this game, or else of the ski resort's
    public Clickable? blockerClickable; // catches touches while it is shut
    public ActionGameObjectAnimator? doorAnimator;
    public AudioClip? workingSoundAudioClip;
    public FrameworkEvent OnReset = new(); // it is back at its start

    private RoomManager? roomManager;
    private SaveManager? saveManager;
    private AppManager? appManager;
    private Tween? cameraTween;
    private AudioController? _working;
    private bool doNotDiscardCharacters; // they go along
    private bool _isAway;

    private IEnumerable<Socket> Seats =>
        this.GetComponentsBelow<Socket>().Where(socket => socket.GetComponentAbove<Draggable>() is null);

    protected override void Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        if (runner is null || !runner.FillManager(ref roomManager)) return;
        saveManager = runner.GetManager<SaveManager>();
        appManager = runner.GetManager<AppManager>();
        BeforeSave(ComeToRest);
        AfterPause(StayHere);
        ResetCabin();
        _working = this.AllocateLoop(workingSoundAudioClip);
    }

    /// <summary>Puts it back to where it waits.</summary>
    public void ResetCabin()
    {
        Transform.KillTweens();
        cameraTween?.Kill();
        _working?.Stop();
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        _isAway = false;
        Block(false);
        roomManager?.CurrentRoom?.enableVerticalSlide = false;
        OnReset?.Invoke();
    }

    public void StartMovingFrontCabin()
    {
        if (_isAway) return;
        if (roomManager == null || !RoomChange.HasSpaceToSave())
        {
            ResetCabin();
            return;
        }
        _isAway = true;
        Block(true);
        Vector2 end = frontCabineEndLocalPosition;
        Vector2 seenAt = (Transform.Parent?.ToWorld(end.WithZ(0)) ?? end.WithZ(0)).XY();
        Transform.TweenLocalX(end.X, animationDuration).Eased(Ease.InSine);
        Transform.TweenLocalY(end.Y, animationDuration).Eased(frontCabinMovementCurve);
        Transform.TweenScale(cabinEndScaleValue, animationDuration).Eased(frontCabinMovementCurve).WhenComplete(Arrive);
        _working?.Play();

        MainCameraController camera = roomManager.GameCameraController;
        camera.MoveCamera(Transform.X);
        roomManager.CurrentRoom?.enableVerticalSlide = true;
        cameraTween = camera.TweenCamera(seenAt.X, seenAt.Y, sendEvents: true, CAMERA_FOLLOWS_FOR).Eased(frontCabinMovementCurve);
    }

    public void OpenCabin()
    {
        // Told to open again, open doors would owe that after a load.
        if (doorAnimator != null && (doorAnimator.IsRunning || doorAnimator.currentIndex < doorAnimator.AnimationStatesCount - 1))
            doorAnimator.Execute();
        Block(false);
    }

    // Where it leads to is looked up before anything sets out: nobody may vanish into a place that cannot be opened.
    private void Arrive()
    {
        _working?.Stop();
        bool isRoomOfThisGame = roomManager!.RoomExists(goToRoomName);
        if (isRoomOfThisGame || appManager?.IsAppInstalled(SKI_RESORT_GAME_ID) == true)
        {
            doNotDiscardCharacters = true;
            if (isRoomOfThisGame ? TryToGoToRoom() : TryToOpenApp()) return;
        }
        StayHere();
        ResetCabin();
    }

    private bool TryToGoToRoom()
    {
        roomManager!.SaveUnloadAndGoToRoom(goToRoomName, ARRIVES_AT);
        return roomManager.IsAboutToLeave;
    }

    private bool TryToOpenApp() => saveManager!.OpenAppAtRoom(
        () => saveManager.SetGoToRoomInfo(goToRoomName, ARRIVES_AT), () => appManager!.OpenApp(SKI_RESORT_GAME_ID));

    private void StayHere() => doNotDiscardCharacters = false;

    private void ComeToRest()
    {
        ResetCabin();
        if (!doNotDiscardCharacters) LetEverybodyOut();
    }

    private void LetEverybodyOut()
    {
        foreach (Socket seat in Seats) seat.TryToRemoveAll(drop: true, supressErrors: true);
    }

    private void Block(bool isOn)
    {
        blockerClickable?.clickableCollider.IsEnabled = isOn;
        foreach (Socket seat in Seats) seat.zone?.zoneCollider.IsEnabled = !isOn; // nobody gets in on the way
    }
}
