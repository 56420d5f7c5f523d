namespace Framework.Core;

/// <summary>
/// What all vehicles that the toy phone calls have in common: wheels that turn, an engine and a horn, a place where they stop in the
/// street, and perhaps another game of the family to which they drive. <see cref="ShareableVehicleTask"/> decides what they do when.
/// </summary>
public abstract class ShareableVehicleTaskBase : Prop, IShareableTask, IStopsInStreet
{
    public const float VEHICLE_TWEEN_SPEED = 20; // units a second
    public const float WAIT_IF_CHAR_MENU_OPENED = 0.5f; // seconds until the view is back after the row of people was shut
    public const int STREET_SORTING_ORDER = 30000; // in front of everything else in the street

    // How the body shakes and the wheels turn during a drive.
    public const float SHAKE_DURATION = 0.5f; // seconds
    public const float SHAKE_STRENGTH = 0.025f; // units
    public const float ROTATION_DURATION = 0.5f; // seconds for one turn of a wheel

    private const int SHAKE_VIBRATO = 10; // how often the body shakes in that time

    /// <summary>
    /// How far a vehicle is. It goes through Start, Execute and Wait, and then leaves in one of the others. Once it has left, it is in
    /// Start or Left, which both mean that it is away. Files hold the numbers, so the order never changes.
    /// </summary>
    public enum State
    {
        Start, // away: parked out of sight, or sent to another game, which will let it drive in (see IsBetweenGames)
        Execute, // drives in
        Wait, // stands in the street, and the child plays with it
        LeaveForAnotherGame, // drives out, and will arrive in the street of another game
        Left, // drives out, but to no other game, or has driven out; it stays away until it is called again
        Cancel, // drives out to no other game, because the child has sent it away or another vehicle is to come
    }

    /// <summary>What happens when the child wants to send the waiting vehicle to another game.</summary>
    public enum NavigateToOtherAppsMode
    {
        AfterSceneUI, // the phone asks to which game
        AfterSelected, // the game was chosen in the street already
        None, // the vehicle can't drive to another game
    }

    // Events for content, which are saved with the vehicle. The C# events below tell the same to components, and say more.
    public FrameworkEventTransform ExecuteStarted = new();
    public FrameworkEventTransform ExecuteEnded = new();
    public FrameworkEventTransform Stopped = new();
    public FrameworkEventTransform RevertStarted = new();
    public FrameworkEventTransform RevertEnded = new();
    public FrameworkEventTransform TaskEnded = new();

    public float gotoPositionX; // the x at which the vehicle stops in the street
    public NavigateToOtherAppsMode navigateToOtherAppsMode;
    public GameObject body = null!;
    public GameObject frontWheel = null!;
    public GameObject rearWheel = null!;
    public AudioClip? engineSound;
    public AudioClip? hornSound;
    public AudioClip? brakesSound;
    [Saved] protected State vehicleState;
    [Saved] protected int gameId; // the game to which the vehicle drives; 0 for none

    protected AudioController? engineAudioController;
    protected RoomManager? roomManager;
    protected PhoneSystemManager? phoneSystemManager;
    protected AppManager? appManager;
    protected Tween? vehicleTween; // the drive
    protected Tween? cameraTween; // the view that follows the vehicle

    private Tween? _bodyTween;
    private Tween? _frontWheelTween;
    private Tween? _rearWheelTween;

    /// <summary>The vehicle was called, or sent on.</summary>
    public event Action<ShareableVehicleTaskBase>? OnExecuteStarted;

    /// <summary>The vehicle has arrived in the street.</summary>
    public event Action<ShareableVehicleTaskBase>? OnExecuteEnded;

    /// <summary>The vehicle has stopped, wherever it is.</summary>
    public event Action<ShareableVehicleTaskBase>? OnStopped;

    /// <summary>The vehicle begins to drive back to the left end of the street.</summary>
    public event Action<ShareableVehicleTaskBase>? OnRevertStarted;

    /// <summary>The vehicle has driven back to the left end of the street.</summary>
    public event Action<ShareableVehicleTaskBase>? OnRevertEnded;

    /// <summary>The vehicle has left the street.</summary>
    public event Action<ShareableVehicleTaskBase>? OnTaskEnded;

    public State VehicleState => vehicleState;

    public int GameId { get => gameId; set => gameId = value; }

    /// <summary>The tag whose name, <see cref="TaskName"/>, is the task's id.</summary>
    public virtual ShareableTag? TaskId => GetComponent<Shareable>()?.shareableTag;

    /// <summary>The x at which a vehicle is out of sight beyond the left end of the street.</summary>
    public float InitialPosition => Street.LeftLimit - Width;

    /// <summary>The x at which a vehicle is out of sight beyond the right end of the street.</summary>
    public float FinalPosition => Street.RightLimit + Width;

    float? IStopsInStreet.StopX => vehicleState switch
    {
        State.Execute => gotoPositionX,
        State.Wait => Transform.X,
        _ => null,
    };

    /// <summary>Whether the vehicle doesn't drive to another game: its goal is this one, or it has none.</summary>
    public bool IsTaskForCurrentGame => gameId == 0 || appManager?.IsActiveGame(gameId) == true;

    internal string TaskName => TaskId.OrNone()?.Name ?? "";

    /// <summary>Whether the vehicle drives in this moment.</summary>
    internal bool IsOnItsWay => vehicleTween is { IsPlaying: true };

    protected bool IsInStreet => roomManager?.CurrentRoom is { RoomType: Room.RoomTypes.Entrance };

    protected Room Street => roomManager!.CurrentRoom!;

    protected float Width => GameObject.CalculateBoundsFromRenderers().Width;

    /// <summary>The identifier of the game to which the vehicle drives; empty for none.</summary>
    protected string BundleId => appManager?.GetIdentifierFromGameId(gameId) ?? "";

    protected override void WhenCreated()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.FillManager(ref phoneSystemManager);
        runner?.FillManager(ref roomManager);
        runner?.FillManager(ref appManager);
    }

    /// <summary>
    /// Makes this vehicle, which is in the street already, the phone's running task. In spite of the name, no load has to come before.
    /// </summary>
    public virtual void SetupPhoneAfterLoad()
    {
        if (phoneSystemManager is not { } phone) return;
        phone.SetActiveTask(this);
        ShowNavigation();
        phone.PhoneUI.OrNone()?.SetCurrentTaskId(TaskName);
    }

    /// <summary>Prepares the vehicle to drive out: it passes in front of whatever is in the street, and bumps into nothing.</summary>
    public virtual void SetupForLeavingScene()
    {
        GetComponent<SortingGroup>()?.SortingOrder = STREET_SORTING_ORDER;
        SetSolid(false);
    }

    /// <inheritdoc/>
    public abstract void End();

    /// <inheritdoc/>
    public abstract void Execute(int gameId);

    /// <inheritdoc/>
    public abstract void Revert();

    /// <inheritdoc/>
    public abstract void Stop(bool playSound);

    /// <summary>Makes the vehicle leave as soon as it can: it calls <see cref="LeaveScene"/>, perhaps after a menu has closed.</summary>
    public abstract void StartLeaveTheSceneProcess();

    /// <summary>Makes the vehicle shut its doors and drive out now.</summary>
    public abstract void LeaveScene();

    /// <summary>Makes everybody get out of the vehicle.</summary>
    public abstract void DiscardSockets();

    /// <summary>Opens another game in its street.</summary>
    /// <returns>False if that game can't be opened.</returns>
    public virtual bool NavigateToApp(int gameId)
    {
        if (gameId == 0 || appManager is not { } apps || ManagerRunner.Find<SaveManager>() is not { } saves) return false;
        float arrival = (Street as StreetRoom)?.FindEndOfRide(gameId, gotoPositionX) ?? RoomManager.DEFAULT_LOCATION;
        bool isOpen = saves.OpenAppAtRoom(
            noteRoom: () => saves.SetGoToRoomInfo(RoomManager.ENTRANCE, arrival),
            openApp: () => apps.OpenApp(gameId));
        if (isOpen) phoneSystemManager?.Log($"Navigate to {gameId}");
        return isOpen;
    }

    /// <summary>Notes in the shared save file that the vehicle is on its way to its game. That game will let it drive in.</summary>
    public virtual void AddTaskToJson()
    {
        if (phoneSystemManager is not { } phone) return;
        Guarded.Call(() => phone.Photograph(GameObject), this); // if the photograph fails, the vehicle drives all the same
        phone.AddTaskInfoToJsonQueue(TaskName, BundleId);
    }

    /// <summary>
    /// Puts the vehicle beyond the left end of the street, ready to drive in, and sets its state to <see cref="State.Start"/>.
    /// </summary>
    public virtual void MoveToInitialPosition()
    {
        if (!IsInStreet) return;
        if (Transform.Parent != null) Transform.SetParent(null); // it may have waited in a station
        Transform.LocalPosition = new Vector3(InitialPosition, Transform.LocalPosition.Y, 0);
        vehicleState = State.Start;
    }

    /// <summary>
    /// Puts the vehicle beyond the right end of the street, and tells listeners that it has left. The phone may then start the next task.
    /// </summary>
    public void MoveToEndPosition()
    {
        if (!IsInStreet) return;
        Transform.LocalPosition = new Vector3(FinalPosition, Transform.LocalPosition.Y, 0);
        DispatchOnTaskEnded();
    }

    /// <summary>Makes the body shake and the wheels turn.</summary>
    public virtual void StartMovingAnimation()
    {
        StopMovingAnimation();
        _bodyTween = body.Transform.ShakePosition(new Vector3(0, SHAKE_STRENGTH, 0), SHAKE_DURATION, SHAKE_VIBRATO)
            .Eased(Ease.Linear).Looping();
        _frontWheelTween = Roll(frontWheel);
        _rearWheelTween = Roll(rearWheel);
    }

    public virtual void StopMovingAnimation()
    {
        _bodyTween?.GoTo(0); // puts the body back to where it was; it would otherwise end up higher or lower after each drive
        _bodyTween?.Kill();
        _frontWheelTween?.Kill();
        _rearWheelTween?.Kill();
    }

    /// <summary>
    /// Makes the view follow the vehicle to the right end of the street. The view has a shorter way and moves more slowly, so that both
    /// arrive at the same time.
    /// </summary>
    /// <param name="gotoX">The x to which the vehicle drives. It is beyond the end of the street, at which the view stops.</param>
    public virtual void TweenCamera(float gotoX)
    {
        float vehicleDistance = gotoX - Transform.X;
        if (vehicleDistance <= 0) return;
        float cameraDistance = Street.RightLimit - Camera.Main!.Transform.X;
        float speed = cameraDistance / vehicleDistance * VEHICLE_TWEEN_SPEED;
        if (speed <= 0) return;
        cameraTween = roomManager!.GameCameraController.TweenCamera(gotoX, sendEvents: true, duration: speed).SpeedBased()
            .Eased(Ease.InSine);
    }

    public void StopVehicleTween() => vehicleTween?.Kill();

    public void StopCameraTween() => cameraTween?.Kill();

    public void PlayEngineSound()
    {
        StopEngineSound();
        engineAudioController = Play(engineSound, loop: true);
    }

    public void StopEngineSound()
    {
        if (engineAudioController.OrNone() is { IsPlaying: true } engine) engine.FadeOut();
        engineAudioController = null; // once the controller is silent, other sounds use it
    }

    public void PlayHornSound() => Play(hornSound);

    public void PlayBrakeskSound() => Play(brakesSound);

    protected AudioController? Play(AudioClip? clip, bool loop = false, float volume = 1, bool is3D = false) =>
        SoundManager.GetSoundManager()?.Play(clip, volume, loop: loop, is3D: is3D, target: Transform);

    /// <summary>Shows the two buttons with which the child sends the waiting vehicle away, or to another game.</summary>
    protected void ShowNavigation() => phoneSystemManager?.PhoneUI.OrNone()
        ?.ShowOnSceneNavigationUI(navigateToOtherAppsMode != NavigateToOtherAppsMode.None);

    protected void HideNavigation() => phoneSystemManager?.PhoneUI.OrNone()?.HideOnSceneNavigationUI();

    /// <summary>Sets whether things that fall or roll in the street bump into the vehicle.</summary>
    protected void SetSolid(bool isSolid) => GetComponent<Rigidbody2D>()?.IsSimulated = isSolid;

    protected void DispatchOnExecuteStarted() => Raise(OnExecuteStarted, ExecuteStarted);

    protected void DispatchOnExecuteEnded() => Raise(OnExecuteEnded, ExecuteEnded);

    protected void DispatchOnStopped() => Raise(OnStopped, Stopped);

    protected void DispatchOnRevertStarted() => Raise(OnRevertStarted, RevertStarted);

    protected void DispatchOnRevertEnded() => Raise(OnRevertEnded, RevertEnded);

    protected void DispatchOnTaskEnded() => Raise(OnTaskEnded, TaskEnded);

    private static Tween Roll(GameObject wheel) => wheel.Transform
        .TweenLocalRotation(wheel.Transform.LocalAngle - 360, ROTATION_DURATION, mode: RotateMode.FullWay)
        .Eased(Ease.Linear).Looping();

    private void Raise(Action<ShareableVehicleTaskBase>? listeners, FrameworkEventTransform wired)
    {
        listeners?.Invoke(this);
        wired.Invoke(Transform);
    }
}
