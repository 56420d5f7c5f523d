using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Stops at the bus stop, or where the child looks if that is far away, with its engine humming.</summary>
[Saved]
public class BusVehicleTask : ShareableVehicleTask
{
    private const float NEARBY = 14; // units: a view's width

    public ActionBase[] frontDoorAnimators = [];
    public Clickable doorClickable = null!;
    public Socket firstRowChair = null!;
    public Socket secondRowChair = null!;
    public Socket thirdRowChair = null!;
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;
    public AudioClip? busEngineIdleSound;
    public AudioClip? busLeaveSound;

    private AudioController? _arriveLeaveAudio;
    private Action? _forgetDoor;

    /// <summary>A tap on its door then sends it off.</summary>
    public bool CalledFromStation { get; set; }

    protected override bool OpensOtherApp => true;

    private Socket[] Chairs => [firstRowChair, secondRowChair, thirdRowChair];

    protected override void Start()
    {
        base.Start();
        if (vehicleState != State.Wait) DisableChairSocketColliders();
    }

    public override void Execute(int gameId)
    {
        HideCharacterMenu();
        if (Scenes.FindComponent<IStreetBusMap>() is { } stop && IsNearby(stop)) gotoPositionX = stop.XPosition;
        else StopInView();
        roomManager!.GameCameraController.MoveCamera(gotoPositionX);
        base.Execute(gameId);
    }

    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        ExecuteDoorAnimators();
        EnableChairSocketColliders();
        SetTouchable(doorClickable, true);
        PlayIdleSound();
        if (CalledFromStation) _forgetDoor ??= WhenTapped(doorClickable, DoorClickable_onPointerTap);
    }

    public override void LeaveScene()
    {
        CancelCalls(nameof(StartLeaveTheSceneProcess));
        PlayLeaveSound();
        SetSolid(false);
        DisableChairSocketColliders();
        Play(doorCloseSound);
        RevertDoorAnimators();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    public override void Tweener_GoToEndPositionComplete()
    {
        StopArriveLeaveSound();
        base.Tweener_GoToEndPositionComplete();
    }

    public override void DiscardSockets() => Array.ForEach(Chairs, Empty);

    public void DisableChairSocketColliders() => Array.ForEach(Chairs, chair => SetBoardable(chair, false));

    public void EnableChairSocketColliders() => Array.ForEach(Chairs, chair => SetBoardable(chair, true));

    public void ExecuteDoorAnimators() => Array.ForEach(frontDoorAnimators, Open);

    public void RevertDoorAnimators() => Array.ForEach(frontDoorAnimators, Shut);

    public void PlayIdleSound() => PlayInstead(busEngineIdleSound);

    public void PlayLeaveSound() => PlayInstead(busLeaveSound);

    private static bool IsNearby(IStreetBusMap stop) =>
        Camera.Main is not { } view || MathF.Abs(stop.XPosition - view.Transform.X) < NEARBY;

    private void PlayInstead(AudioClip? clip)
    {
        if (clip == null) return;
        StopArriveLeaveSound();
        _arriveLeaveAudio = Play(clip, loop: true, is3D: true);
    }

    private void StopArriveLeaveSound()
    {
        _arriveLeaveAudio.OrNone()?.Stop(); // also one that is hidden just now
        _arriveLeaveAudio = null;
    }

    private void DoorClickable_onPointerTap()
    {
        _forgetDoor?.Invoke();
        _forgetDoor = null;
        StartLeaveTheSceneProcess();
    }
}
