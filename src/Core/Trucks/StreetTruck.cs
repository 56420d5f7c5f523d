namespace Framework.Core;

/// <summary>
/// A truck that brings parcels. It drives into the street from the left while the camera looks on, stops, throws its parcels into the
/// street, and leaves to the right.
/// </summary>
/// <remarks>
/// These methods follow each other: <see cref="MoveCameraToArrivalPositionAndStartTruck"/>, <see cref="StartMoving"/> as soon as the camera
/// has arrived, <see cref="StopMovingAndUnload"/>, <see cref="Unload"/>, <see cref="MoveOutOfSceneAndDestroy"/>.
/// </remarks>
public abstract class StreetTruck : Behaviour, IStopsInStreet
{
    /// <summary>A truck that delivers skins looks for the parcels of its first skins only, up to this number.</summary>
    private protected const int MOST_SKINS = 3;

    private const float SPEED = 5; // units a second
    private const float EXIT_DISTANCE = 20; // units from the right end of the street to where the truck is destroyed
    private const float CAMERA_DISTANCE = 4; // units from the truck's stop to the middle of the view, which is further left
    private const float CAMERA_SECONDS = 1; // that the camera takes to get to the truck's stop
    private const float SECONDS_BETWEEN_TRIES = 0.5f; // to move the camera while the child is busy
    private const float BRAKING_SECONDS = 1;
    private const float STANDING_SECONDS = 1; // before the truck throws the parcels, and again after that
    private const float WHEEL_TURN_SECONDS = 0.5f;
    private const float SHAKE_SECONDS = 0.5f; // after which the shaking of the engine repeats
    private const float SHAKE_HEIGHT = 0.05f; // units
    private const float LOWEST_WINDOW = 0.66f; // units that the driver's window can be open

    public float targetXPosition; // where the truck stops; once it starts, this is the nearest free spot at the kerb
    public Transform tWindow = null!; // the driver's window
    public Transform tWheelFront = null!;
    public Transform tWheelBack = null!;
    public Transform tBody = null!; // the part that shakes
    public Transform? tBoxParent; // where the parcels are
    public AudioClip? truckHorn1; // as the truck arrives
    public AudioClip? truckHorn2; // as it leaves
    public AudioClip? truckBreak; // the brakes
    public AudioClip? truckEngine;
    public float delay; // seconds until the camera moves to the truck's stop, and the truck sets off

    protected RoomManager? roomManager;
    protected StreetTrucksManager? streetTrucksManager;

    private Tween? _drive;
    private Tween? _frontWheelTurn;
    private Tween? _backWheelTurn;
    private Tween? _shaking;
    private Tween? _cameraDelay;
    private Tween? _cameraMovement;
    private AudioController? _engineSound;

    public abstract StreetTruckLoad[] TruckLoads { get; }

    float? IStopsInStreet.StopX => Transform.X <= targetXPosition ? targetXPosition : null; // past its stop, the truck is leaving

    /// <summary>The parent of the parcels. Null, after a warning, if the truck has none.</summary>
    public Transform? LoadTransformParent
    {
        get
        {
            if (tBoxParent == null) Debug.LogWarning($"{GetType().Name} No default transform defined for trukc loads!", this);
            return tBoxParent.OrNone();
        }
    }

    protected override void Start()
    {
        roomManager = ManagerRunner.Find<RoomManager>()!;
        streetTrucksManager = ManagerRunner.Find<StreetTrucksManager>();
        roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        IntstantiateTruckLoads();
        targetXPosition = Kerb.FindSpot(this, targetXPosition, roomManager.CurrentRoom!);
        MoveCameraToArrivalPositionAndStartTruck();
    }

    protected override void WhenDestroyed()
    {
        roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        StopAllTweens();
        _engineSound.OrNone()?.Stop();
    }

    /// <summary>Throws the parcels off the truck. Overrides have to call <see cref="LeaveSoon"/>, or the truck would stay.</summary>
    public abstract void Unload();

    /// <summary>Puts a copy of each parcel on the truck, and replaces the template in its load by the copy.</summary>
    public virtual void IntstantiateTruckLoads()
    {
        foreach (StreetTruckLoad load in TruckLoads)
        {
            bool hasParcel = load.gameId != "" && load.box != null;
            load.box = hasParcel ? Clone(load.box!, LoadTransformParent) : null;
            load.box?.Transform.LocalPosition = Vector3.Zero;
        }
    }

    /// <summary>After the <see cref="delay"/>, moves the camera to the truck's stop, and lets the truck set off.</summary>
    public void MoveCameraToArrivalPositionAndStartTruck() => MoveCameraAfter(delay);

    /// <summary>Drives from the left end of the street to the stop, and brakes shortly before.</summary>
    public void StartMoving()
    {
        MoveToInitialPosition();
        tWindow.LocalPosition = new Vector3(0, -Chance.Range(0, LOWEST_WINDOW), 0);
        StopAllTweens();
        float seconds = DriveTo(targetXPosition, truckHorn1, StopMovingAndUnload);
        CallLater(nameof(PlayBreakSound), seconds - BRAKING_SECONDS);
    }

    public void MoveToInitialPosition() => Transform.X = roomManager!.CurrentRoom!.LeftLimit;

    /// <summary>Stands still for a moment, and then throws the parcels off the truck.</summary>
    public void StopMovingAndUnload()
    {
        StopAllTweens();
        StopEngineSound();
        CallLater(nameof(Unload), STANDING_SECONDS);
    }

    /// <summary>Leaves the street to the right.</summary>
    public void MoveOutOfSceneAndDestroy() =>
        DriveTo(roomManager!.CurrentRoom!.RightLimit + EXIT_DISTANCE, truckHorn2, Tweener_MoveOutOfSceneComplete);

    /// <summary>Stops all movements of the truck, and that of the camera if this truck has started it.</summary>
    public void StopAllTweens()
    {
        if (_cameraMovement is { IsPlaying: true }) roomManager!.GameCameraController.StopTweenCamera();
        _drive?.Kill();
        _shaking?.Kill();
        _frontWheelTurn?.Kill();
        _backWheelTurn?.Kill();
        _cameraDelay?.Kill();
        _cameraMovement?.Kill();
    }

    /// <summary>Makes the truck look and sound as if it drove, but doesn't move it.</summary>
    public virtual void PlayShakeAnimationRotateWheelsAndSound()
    {
        _shaking = tBody.ShakePosition(new Vector3(0, SHAKE_HEIGHT, 0), SHAKE_SECONDS).Eased(Ease.Linear).Looping();
        _frontWheelTurn = Roll(tWheelFront);
        _backWheelTurn = Roll(tWheelBack);
        PlayEngineSound();
    }

    public void PlayEngineSound() => _engineSound = Play(truckEngine, loop: true);

    public void StopEngineSound()
    {
        if (_engineSound.OrNone() is { IsPlaying: true } engine) engine.FadeOut();
    }

    public void PlayBreakSound() => PlayCustomSound(truckBreak);

    public void PlayCustomSound(AudioClip? clip) => Play(clip, loop: false);

    /// <summary>Lets the truck leave the street after a moment.</summary>
    protected void LeaveSoon() => CallLater(nameof(MoveOutOfSceneAndDestroy), STANDING_SECONDS);

    private static Tween Roll(Transform wheel) =>
        wheel.TweenLocalRotation(wheel.LocalAngle - 360, WHEEL_TURN_SECONDS, mode: RotateMode.FullWay).Eased(Ease.Linear).Looping();

    private void MoveCameraAfter(float seconds) =>
        _cameraDelay = Tweens.Timer(this, seconds).WhenComplete(MoveCameraUnlessChildIsBusy);

    /// <summary>Moves the camera to where the truck will stop, and then lets it set off. If the child is busy, both wait.</summary>
    private void MoveCameraUnlessChildIsBusy()
    {
        if (ManagerRunner.Find<DailyGiftManager>() is { HasToWait: true })
        {
            MoveCameraAfter(SECONDS_BETWEEN_TRIES);
            return;
        }
        _cameraMovement = roomManager!.GameCameraController
            .TweenCamera(targetXPosition - CAMERA_DISTANCE, sendEvents: true, CAMERA_SECONDS);
        _cameraMovement.Completed += StartMoving;
    }

    /// <returns>How many seconds the truck takes.</returns>
    private float DriveTo(float x, AudioClip? horn, Action arrived)
    {
        float seconds = (x - Transform.X) / SPEED;
        Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        _drive = Transform.TweenX(x, seconds).WhenComplete(arrived);
        PlayShakeAnimationRotateWheelsAndSound();
        PlayCustomSound(horn);
        return seconds;
    }

    private AudioController? Play(AudioClip? clip, bool loop) =>
        SoundManager.GetSoundManager()?.Play(clip, loop: loop, is3D: true, target: Transform);

    private void Tweener_MoveOutOfSceneComplete() => Destroy(GameObject);

    private void RoomManager_OnRoomBeforeSave(Room room) => DestroyNow(GameObject);
}
