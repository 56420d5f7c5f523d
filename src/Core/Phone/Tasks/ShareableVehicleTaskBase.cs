namespace Framework.Core;

/// <summary>What every vehicle that the phone calls has: a horn, an engine, wheels that turn, and an app that it is for.</summary>
public abstract class ShareableVehicleTaskBase : Prop, IShareableTask, IStopsInStreet
{
    public const float VEHICLE_TWEEN_SPEED = 20; // units a second
    public const float WAIT_IF_CHAR_MENU_OPENED = 0.5f; // seconds
    public const float SHAKE_DURATION = 0.5f; // seconds
    public const float SHAKE_STRENGTH = 0.025f; // units
    public const float ROTATION_DURATION = 0.5f; // seconds
    public const int STREET_SORTING_ORDER = 30000;

    private const int SHAKE_VIBRATO = 10;

    public enum State
    {
        Start, // parked beyond the street's left end
        Execute, // driving in
        Wait, // the child plays with it
        LeaveForAnotherGame, // driving out, to arrive in the street of another app
        Left, // driven out, and done
        Cancel, // sent away, and driving out
    }

    /// <summary>What the navigation bar's first button does while the vehicle waits.</summary>
    public enum NavigateToOtherAppsMode
    {
        AfterSceneUI, // the phone asks where to
        AfterSelected, // a choice in the street says where to
        None,
    }

    public FrameworkEventTransform ExecuteStarted = new();
    public FrameworkEventTransform ExecuteEnded = new();
    public FrameworkEventTransform Stopped = new();
    public FrameworkEventTransform RevertStarted = new();
    public FrameworkEventTransform RevertEnded = new();
    public FrameworkEventTransform TaskEnded = new();
    public float gotoPositionX; // where it stops in the street
    public NavigateToOtherAppsMode navigateToOtherAppsMode;
    public GameObject body = null!;
    public GameObject frontWheel = null!;
    public GameObject rearWheel = null!;
    public AudioClip? engineSound;
    public AudioClip? hornSound;
    public AudioClip? brakesSound;
    [Saved] protected State vehicleState;
    [Saved] protected int gameId;

    protected AudioController? engineAudioController;
    protected RoomManager? roomManager;
    protected PhoneSystemManager? phoneSystemManager;
    protected AppManager? appManager;
    protected Tween? vehicleTween;
    protected Tween? cameraTween;

    private Tween? _bodyTween;
    private Tween? _frontWheelTween;
    private Tween? _rearWheelTween;

    public event Action<ShareableVehicleTaskBase>? OnExecuteStarted;
    public event Action<ShareableVehicleTaskBase>? OnExecuteEnded;
    public event Action<ShareableVehicleTaskBase>? OnStopped;
    public event Action<ShareableVehicleTaskBase>? OnRevertStarted;
    public event Action<ShareableVehicleTaskBase>? OnRevertEnded;
    public event Action<ShareableVehicleTaskBase>? OnTaskEnded;

    public State VehicleState => vehicleState;

    public int GameId { get => gameId; set => gameId = value; }

    public virtual ShareableTag? TaskId => GetComponent<Shareable>()?.shareableTag;

    public float InitialPosition => Street.LeftLimit - Width;

    public float FinalPosition => Street.RightLimit + Width;

    float? IStopsInStreet.StopsAt => vehicleState switch
    {
        State.Execute => gotoPositionX,
        State.Wait => Transform.X,
        _ => null,
    };

    public bool IsTaskForCurrentGame => gameId == 0 || appManager?.IsActiveGame(gameId) == true;

    internal string TaskName => TaskId.OrNone()?.Name ?? "";

    internal bool IsOnItsWay => vehicleTween is { IsPlaying: true };

    protected bool IsInStreet => roomManager?.CurrentRoom is { RoomType: Room.RoomTypes.Entrance };

    protected Room Street => roomManager!.CurrentRoom!;

    protected float Width => GameObject.CalculateBoundsFromRenderers().Width;

    protected override void WhenCreated()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.FillManager(ref phoneSystemManager);
        runner?.FillManager(ref roomManager);
        runner?.FillManager(ref appManager);
    }

    /// <summary>The phone serves this vehicle from now on: it was found in the street.</summary>
    public virtual void SetupPhoneAfterLoad()
    {
        if (phoneSystemManager is not { } phone) return;
        phone.SetActiveTask(this);
        ShowNavigation();
        phone.PhoneUI.OrNone()?.SetCurrentTaskId(TaskName);
    }

    public virtual void SetupForLeavingScene()
    {
        GetComponent<SortingGroup>()?.SortingOrder = STREET_SORTING_ORDER;
        SetSolid(false);
    }

    public abstract void End();

    public abstract void Execute(int gameId);

    public abstract void Revert();

    public abstract void Stop(bool playSound);

    /// <summary>The child sends it away: it leaves as soon as nothing stands in its way.</summary>
    public abstract void StartLeaveTheSceneProcess();

    public abstract void LeaveScene();

    /// <summary>Whoever sits in it gets out.</summary>
    public abstract void DiscardSockets();

    /// <summary>Opens the other app on its street. False if that can't be.</summary>
    public virtual bool NavigateToApp(int gameId)
    {
        if (gameId == 0 || appManager is not { } apps || ManagerRunner.Find<SaveManager>() is not { } saves) return false;
        float end = (Street as StreetRoom)?.FindEndOfRide(gameId, gotoPositionX) ?? RoomManager.DEFAULT_LOCATION;
        if (!saves.OpenAppAtRoom(() => saves.SetGoToRoomInfo(RoomManager.ENTRANCE, end), () => apps.OpenApp(gameId))) return false;
        phoneSystemManager?.Log($"Navigate to {gameId}");
        return true;
    }

    public virtual void AddTaskToJson()
    {
        if (phoneSystemManager is not { } phone) return;
        Guarded.Call(() => phone.Photograph(GameObject), this); // they travel without one, too
        phone.AddTaskInfoToJsonQueue(TaskName, BundleId);
    }

    public virtual void MoveToInitialPosition()
    {
        if (!IsInStreet) return;
        if (Transform.Parent != null) Transform.SetParent(null); // out of its station
        Transform.LocalPosition = new Vector3(InitialPosition, Transform.LocalPosition.Y, 0);
        vehicleState = State.Start;
    }

    public void MoveToEndPosition()
    {
        if (!IsInStreet) return;
        Transform.LocalPosition = new Vector3(FinalPosition, Transform.LocalPosition.Y, 0);
        DispatchOnTaskEnded();
    }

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
        _bodyTween?.GoTo(0); // where it was before it shook, or it would rise and sink with every trip
        foreach (Tween? tween in new Tween?[] { _bodyTween, _frontWheelTween, _rearWheelTween }) tween?.Kill();
    }

    /// <summary>Follows the vehicle out of the street.</summary>
    public virtual void TweenCamera(float gotoX)
    {
        float ownWay = gotoX - Transform.X;
        if (ownWay <= 0) return;
        float speed = (Street.RightLimit - Camera.Main!.Transform.X) / ownWay * VEHICLE_TWEEN_SPEED;
        if (speed > 0)
        {
            cameraTween = roomManager!.GameCameraController.TweenCamera(gotoX, sendEvents: true, speed)
                .Eased(Ease.InSine).SpeedBased();
        }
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
        engineAudioController = null; // it serves others once it is silent
    }

    public void PlayHornSound() => Play(hornSound);

    public void PlayBrakeskSound() => Play(brakesSound);

    protected AudioController? Play(AudioClip? clip, bool loop = false, float volume = 1, bool is3D = false) =>
        SoundManager.GetSoundManager()?.Play(clip, volume, loop: loop, is3D: is3D, target: Transform);

    protected void ShowNavigation() => phoneSystemManager?.PhoneUI.OrNone()
        ?.ShowOnSceneNavigationUI(navigateToOtherAppsMode != NavigateToOtherAppsMode.None);

    protected void HideNavigation() => phoneSystemManager?.PhoneUI.OrNone()?.HideOnSceneNavigationUI();

    protected string BundleId => appManager?.GetIdentifierFromGameId(gameId) ?? "";

    /// <summary>Only a solid vehicle is met by what falls and rolls in the street.</summary>
    protected void SetSolid(bool isSolid) => GetComponent<Rigidbody2D>()?.IsSimulated = isSolid;

    protected void DispatchOnExecuteStarted() => Tell(OnExecuteStarted, ExecuteStarted);

    protected void DispatchOnExecuteEnded() => Tell(OnExecuteEnded, ExecuteEnded);

    protected void DispatchOnStopped() => Tell(OnStopped, Stopped);

    protected void DispatchOnRevertStarted() => Tell(OnRevertStarted, RevertStarted);

    protected void DispatchOnRevertEnded() => Tell(OnRevertEnded, RevertEnded);

    protected void DispatchOnTaskEnded() => Tell(OnTaskEnded, TaskEnded);

    private static Tween Roll(GameObject wheel) => wheel.Transform
        .TweenLocalRotation(wheel.Transform.LocalAngle - 360, ROTATION_DURATION, mode: RotateMode.FullWay)
        .Eased(Ease.Linear).Looping();

    private void Tell(Action<ShareableVehicleTaskBase>? listeners, FrameworkEventTransform wired)
    {
        listeners?.Invoke(this);
        wired.Invoke(Transform);
    }
}
