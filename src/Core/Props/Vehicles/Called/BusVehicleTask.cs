using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A bus. It stops at the bus stop, or in the middle of the view if the stop is far away, and waits with its engine running.
/// </summary>
[Saved]
public class BusVehicleTask : ShareableVehicleTask
{
    private const float NEARBY = 14; // units from the middle of the view to a stop that the bus uses: the width of a view

    public ActionBase[] frontDoorAnimators = [];
    public Clickable doorClickable = null!;
    public Socket firstRowChair = null!;
    public Socket secondRowChair = null!;
    public Socket thirdRowChair = null!;
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;
    public AudioClip? busEngineIdleSound;
    public AudioClip? busLeaveSound;

    private AudioController? _engineLoop; // of the waiting or the leaving bus
    private Action? _stopListeningToDoor;

    /// <summary>Gets or sets whether a tap on the door sends off the waiting bus. Nothing sets this at present.</summary>
    public bool CalledFromStation { get; set; }

    protected override bool OpensOtherApp => true;

    private Socket[] Chairs => [firstRowChair, secondRowChair, thirdRowChair];

    protected override void Start()
    {
        base.Start();
        if (vehicleState != State.Wait) DisableChairSocketColliders();
    }

    /// <summary>Lets the bus drive in, or go on with what it was doing.</summary>
    public override void Execute(int gameId)
    {
        HideCharacterMenu();
        if (Scenes.FindComponent<IStreetBusMap>() is { } stop && IsNearby(stop)) gotoPositionX = stop.XPosition;
        else ChooseStopInView();
        roomManager!.GameCameraController.MoveCamera(gotoPositionX);
        base.Execute(gameId);
    }

    /// <summary>The bus has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        ExecuteDoorAnimators();
        EnableChairSocketColliders();
        SetTouchable(doorClickable, true);
        PlayIdleSound();
        if (CalledFromStation) _stopListeningToDoor ??= WhenTapped(doorClickable, SendOff);
    }

    /// <summary>Lets the bus drive out of the street.</summary>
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

    /// <summary>Lets everybody get out.</summary>
    public override void DiscardSockets() => Array.ForEach(Chairs, EmptySeat);

    /// <summary>Keeps fingers from putting people into the seats.</summary>
    public void DisableChairSocketColliders() => Array.ForEach(Chairs, chair => SetBoardable(chair, false));

    /// <summary>Lets fingers put people into the seats.</summary>
    public void EnableChairSocketColliders() => Array.ForEach(Chairs, chair => SetBoardable(chair, true));

    /// <summary>Opens the doors.</summary>
    public void ExecuteDoorAnimators() => Array.ForEach(frontDoorAnimators, Open);

    /// <summary>Shuts the doors.</summary>
    public void RevertDoorAnimators() => Array.ForEach(frontDoorAnimators, Shut);

    public void PlayIdleSound() => PlayInstead(busEngineIdleSound);

    public void PlayLeaveSound() => PlayInstead(busLeaveSound);

    private static bool IsNearby(IStreetBusMap stop) =>
        Camera.Main is not { } view || MathF.Abs(stop.XPosition - view.Transform.X) < NEARBY;

    /// <summary>Plays another sound of the engine, again and again.</summary>
    private void PlayInstead(AudioClip? clip)
    {
        if (clip == null) return;
        StopArriveLeaveSound();
        _engineLoop = Play(clip, loop: true, is3D: true);
    }

    private void StopArriveLeaveSound()
    {
        _engineLoop.OrNone()?.Stop();
        _engineLoop = null;
    }

    private void SendOff()
    {
        _stopListeningToDoor?.Invoke();
        _stopListeningToDoor = null;
        StartLeaveTheSceneProcess();
    }
}
