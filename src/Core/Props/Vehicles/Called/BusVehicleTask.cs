using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A bus. It stops at the bus stop, or in the middle of the view if the stop is far away, and waits with its engine running.
/// </summary>
[Saved]
public class BusVehicleTask : ShareableVehicleTask
{
    private const float MAX_STOP_DISTANCE = 14; // units from the middle of the view to a stop that the bus uses: the width of a view

    public ActionBase[] frontDoorAnimators = [];
    public Clickable doorClickable = null!;
    public Socket firstRowChair = null!;
    public Socket secondRowChair = null!;
    public Socket thirdRowChair = null!;
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;
    public AudioClip? busEngineIdleSound;
    public AudioClip? busLeaveSound; // the engine of a bus that drives out

    private AudioController? _engine; // of a bus that waits or drives out
    private Action? _stopAwaitingTap;

    /// <summary>
    /// Whether the next tap on the door sends off the bus, once it has arrived. This is for content to set; the present bus leaves it off.
    /// </summary>
    public bool CalledFromStation { get; set; }

    protected override bool OpensOtherApp => true;

    private Socket[] Chairs => [firstRowChair, secondRowChair, thirdRowChair];

    protected override void Start()
    {
        base.Start();
        if (vehicleState != State.Wait) DisableChairSocketColliders();
    }

    /// <summary>Makes the bus drive in if it is away, and drive out if it waits in the street.</summary>
    /// <param name="gameId">The game to which it drives when it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        HideCharacterMenu();
        if (Scenes.FindComponent<IStreetBusMap>() is { } stop && IsNearby(stop)) gotoPositionX = stop.XPosition;
        else ChooseStopInView();
        roomManager!.GameCameraController.MoveCamera(gotoPositionX);
        base.Execute(gameId);
    }

    /// <summary>Opens the bus when it has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        ExecuteDoorAnimators();
        EnableChairSocketColliders();
        SetTouchable(doorClickable, true);
        PlayIdleSound();
        if (CalledFromStation) _stopAwaitingTap ??= WhenTapped(doorClickable, SendOff);
    }

    /// <summary>Shuts the bus, and makes it drive out of the street.</summary>
    public override void LeaveScene()
    {
        PlayLeaveSound();
        SetSolid(false);
        DisableChairSocketColliders();
        Play(doorCloseSound);
        RevertDoorAnimators();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Stops the engine when the bus has driven out.</summary>
    public override void Tweener_GoToEndPositionComplete()
    {
        StopEngine();
        base.Tweener_GoToEndPositionComplete();
    }

    /// <summary>Makes everybody get out.</summary>
    public override void DiscardSockets()
    {
        foreach (Socket chair in Chairs) EmptySeat(chair);
    }

    /// <summary>Keeps fingers from putting people into the seats.</summary>
    public void DisableChairSocketColliders() => SetChairsBoardable(false);

    /// <summary>Lets fingers put people into the seats.</summary>
    public void EnableChairSocketColliders() => SetChairsBoardable(true);

    /// <summary>Opens the doors.</summary>
    public void ExecuteDoorAnimators()
    {
        foreach (ActionBase door in frontDoorAnimators) Open(door);
    }

    /// <summary>Shuts the doors.</summary>
    public void RevertDoorAnimators()
    {
        foreach (ActionBase door in frontDoorAnimators) Shut(door);
    }

    public void PlayIdleSound() => PlayEngineLoop(busEngineIdleSound);

    public void PlayLeaveSound() => PlayEngineLoop(busLeaveSound);

    private static bool IsNearby(IStreetBusMap stop)
    {
        if (Camera.Main is not { } view) return true; // no stop can be out of view then
        return MathF.Abs(stop.XPosition - view.Transform.X) < MAX_STOP_DISTANCE;
    }

    private void SetChairsBoardable(bool areBoardable)
    {
        foreach (Socket chair in Chairs) SetBoardable(chair, areBoardable);
    }

    /// <summary>Plays a sound of the engine again and again, in place of the last one. Without a sound, the last one goes on.</summary>
    private void PlayEngineLoop(AudioClip? clip)
    {
        if (clip == null) return;
        StopEngine();
        _engine = Play(clip, loop: true, is3D: true);
    }

    private void StopEngine()
    {
        _engine.OrNone()?.Stop();
        _engine = null; // a stopped player is used for other sounds
    }

    private void SendOff()
    {
        _stopAwaitingTap?.Invoke();
        _stopAwaitingTap = null;
        StartLeaveTheSceneProcess();
    }
}
