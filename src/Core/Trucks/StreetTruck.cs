namespace Framework.Core;

/// <summary>Drives in from the street's left end, stops, throws off its boxes and leaves to the right.</summary>
public abstract class StreetTruck : Behaviour, IStopsInStreet
{
    /// <summary>So many skins at most are looked at when it unloads.</summary>
    private protected const int MOST_SKINS = 3;

    private const float SPEED = 5; // units a second
    private const float CAMERA_BEHIND = 4; // units
    private const float GONE_BEYOND = 20; // units
    private const float LOWEST_WINDOW = 0.66f; // units
    private const float CAMERA_TURN = 1; // seconds
    private const float BRAKING = 1; // seconds
    private const float STANDS_FOR = 1; // seconds
    private const float LOOKS_AGAIN = 0.5f; // seconds
    private const float WHEEL_TURN = 0.5f; // seconds
    private const float RATTLE = 0.5f; // seconds

    public float targetXPosition; // where it stops
    public Transform tWindow = null!;
    public Transform tWheelFront = null!;
    public Transform tWheelBack = null!;
    public Transform tBody = null!;
    public Transform? tBoxParent;
    public AudioClip? truckHorn1;
    public AudioClip? truckHorn2;
    public AudioClip? truckBreak;
    public AudioClip? truckEngine;
    public float delay; // seconds until the camera turns to it

    protected RoomManager? roomManager;
    protected StreetTrucksManager? streetTrucksManager;

    private Tween? _truckTween;
    private Tween? _frontWheelTween;
    private Tween? _backWheelTween;
    private Tween? _bodyTween;
    private Tween? _mainCameraTweener;
    private AudioController? engineAudioController;

    public abstract StreetTruckLoad[] TruckLoads { get; }

    float? IStopsInStreet.StopsAt => Transform.X <= targetXPosition ? targetXPosition : null;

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
        engineAudioController.OrNone()?.Stop();
    }

    /// <summary>Drops the boxes; <see cref="LeaveSoon"/> follows.</summary>
    public abstract void Unload();

    /// <summary>Puts a box on board for each load, in place of that load's template.</summary>
    public virtual void IntstantiateTruckLoads()
    {
        foreach (StreetTruckLoad load in TruckLoads)
        {
            load.box = load.gameId != "" && load.box != null ? Clone(load.box, LoadTransformParent) : null;
            load.box?.Transform.LocalPosition = Vector3.Zero;
        }
    }

    public void MoveCameraToArrivalPositionAndStartTruck() => TurnCameraAfter(delay);

    public void StartMoving()
    {
        MoveToInitialPosition();
        tWindow.LocalPosition = new Vector3(0, -Chance.Range(0, LOWEST_WINDOW), 0);
        StopAllTweens();
        float seconds = DriveTo(targetXPosition, truckHorn1, StopMovingAndUnload);
        CallLater(nameof(PlayBreakSound), seconds - BRAKING);
    }

    public void MoveToInitialPosition() => Transform.X = roomManager!.CurrentRoom!.LeftLimit;

    public void StopMovingAndUnload()
    {
        StopAllTweens();
        StopEngineSound();
        CallLater(nameof(Unload), STANDS_FOR);
    }

    public void MoveOutOfSceneAndDestroy() =>
        DriveTo(roomManager!.CurrentRoom!.RightLimit + GONE_BEYOND, truckHorn2, Tweener_MoveOutOfSceneComplete);

    public void StopAllTweens()
    {
        // Only its own glide: the camera may be on its way somewhere else.
        if (_mainCameraTweener is { IsPlaying: true, Target: not StreetTruck })
            roomManager!.GameCameraController.StopTweenCamera();
        foreach (Tween? tween in new Tween?[] { _truckTween, _bodyTween, _frontWheelTween, _backWheelTween, _mainCameraTweener })
            tween?.Kill();
    }

    public virtual void PlayShakeAnimationRotateWheelsAndSound()
    {
        _bodyTween = tBody.ShakePosition(new Vector3(0, 0.05f, 0), RATTLE).Eased(Ease.Linear).Looping();
        _frontWheelTween = Roll(tWheelFront);
        _backWheelTween = Roll(tWheelBack);
        PlayEngineSound();
    }

    public void PlayEngineSound() => engineAudioController = Play(truckEngine, loop: true);

    public void StopEngineSound()
    {
        if (engineAudioController.OrNone() is { IsPlaying: true } engine) engine.FadeOut();
    }

    public void PlayBreakSound() => PlayCustomSound(truckBreak);

    public void PlayCustomSound(AudioClip? clip) => Play(clip, loop: false);

    protected void LeaveSoon() => CallLater(nameof(MoveOutOfSceneAndDestroy), STANDS_FOR);

    // The view is taken from nobody who is in the middle of something.
    private void TurnCameraAfter(float seconds) => _mainCameraTweener = Tweens.Timer(this, seconds).WhenComplete(() =>
    {
        if (ManagerRunner.Find<DailyGiftManager>() is { HasToWait: true })
        {
            TurnCameraAfter(LOOKS_AGAIN);
            return;
        }
        _mainCameraTweener = roomManager!.GameCameraController
            .TweenCamera(targetXPosition - CAMERA_BEHIND, sendEvents: true, CAMERA_TURN);
        _mainCameraTweener.Completed += StartMoving;
    });

    private static Tween Roll(Transform wheel) =>
        wheel.TweenLocalRotation(wheel.LocalAngle - 360, WHEEL_TURN, mode: RotateMode.FullWay).Eased(Ease.Linear).Looping();

    /// <summary>Gives the seconds that it takes.</summary>
    private float DriveTo(float x, AudioClip? horn, Action arrived)
    {
        float seconds = (x - Transform.X) / SPEED;
        Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        _truckTween = Transform.TweenX(x, seconds).WhenComplete(arrived);
        PlayShakeAnimationRotateWheelsAndSound();
        PlayCustomSound(horn);
        return seconds;
    }

    private AudioController? Play(AudioClip? clip, bool loop) =>
        SoundManager.GetSoundManager()?.Play(clip, loop: loop, is3D: true, target: Transform);

    private void Tweener_MoveOutOfSceneComplete() => Destroy(GameObject);

    private void RoomManager_OnRoomBeforeSave(Room room) => DestroyNow(GameObject);
}
