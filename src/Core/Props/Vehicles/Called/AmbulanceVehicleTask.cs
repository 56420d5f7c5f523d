using Framework.Actions;

namespace Framework.Extensions;

/// <summary>An ambulance. It comes with its siren on and its lights flashing, and takes somebody along on its stretcher.</summary>
[Saved]
public class AmbulanceVehicleTask : ShareableVehicleTask
{
    private const float FLASH_INTERVAL = 0.1f; // seconds
    private const float SIREN_VOLUME = 0.5f;

    public ActionBase frontDoorAnimator = null!;
    public ActionBase rearDoorAnimator = null!;
    public Socket chairSocket = null!; // the seat in the cab
    public Socket sleepingSocket = null!; // the stretcher
    public GameObject beacons = null!; // holds the flashing lights
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;
    public AudioClip? beaconSound; // the siren

    private Clickable? _rearDoorHandle;
    private Clickable? _frontDoorHandle;
    private AudioController? _siren;
    private List<ActionBase> _lights = []; // each switches a light on, and off on a revert

    protected override bool OpensOtherApp => true;

    protected override void Start()
    {
        base.Start();
        _rearDoorHandle = rearDoorAnimator.GetComponent<Clickable>();
        _frontDoorHandle = frontDoorAnimator.GetComponent<Clickable>();
        WhenTapped(_rearDoorHandle, ToggleRearDoor);
        _lights = beacons.GetComponentsBelow<ActionBase>(includeInactive: true);
        Shut(rearDoorAnimator);
        LimitToOnePerson(chairSocket);
        LimitToOnePerson(sleepingSocket);
    }

    /// <summary>Lets the ambulance drive in, or go on with what it was doing.</summary>
    public override void Execute(int gameId)
    {
        chairSocket.IsEnabled = false;
        sleepingSocket.IsEnabled = false;
        ChooseStopInView();
        base.Execute(gameId);
        CloseDoors();
        PlayBeaconSound();
        StartBeaconAnimations();
    }

    /// <summary>The ambulance has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        Open(rearDoorAnimator);
        EnableDoors();
        sleepingSocket.IsEnabled = true;
        StopBeaconSound();
    }

    /// <summary>Lets the ambulance drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        DisableDoors();
        sleepingSocket.IsEnabled = false;
        Play(doorCloseSound);
        CloseDoors();
        StartBeaconAnimations();
        PlayBeaconSound();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    public override void Tweener_GoToEndPositionComplete()
    {
        StopBeaconSound();
        CancelCalls(nameof(PlayBeaconAnimations));
        foreach (ActionBase light in _lights) light.Revert();
        base.Tweener_GoToEndPositionComplete();
    }

    /// <summary>Lets everybody get out.</summary>
    public override void DiscardSockets()
    {
        LetOut(chairSocket);
        LetOut(sleepingSocket);
    }

    public void OpenDoors()
    {
        Open(frontDoorAnimator);
        Open(rearDoorAnimator);
    }

    public void CloseDoors()
    {
        Shut(frontDoorAnimator);
        Shut(rearDoorAnimator);
    }

    public void EnableDoors() => SetDoorsTouchable(true);

    public void DisableDoors() => SetDoorsTouchable(false);

    public void PlayBeaconSound()
    {
        StopBeaconSound();
        _siren = Play(beaconSound, loop: true, SIREN_VOLUME);
    }

    public void StopBeaconSound()
    {
        _siren.OrNone()?.Stop();
        _siren = null; // a stopped player is used for other sounds
    }

    /// <summary>Makes the lights flash.</summary>
    public void StartBeaconAnimations()
    {
        CancelCalls(nameof(PlayBeaconAnimations));
        CallRepeatedly(nameof(PlayBeaconAnimations), FLASH_INTERVAL, FLASH_INTERVAL);
    }

    /// <summary>Switches the lights that are on off, and the others on.</summary>
    public void PlayBeaconAnimations()
    {
        foreach (ActionBase light in _lights) light.ExecuteRevert();
    }

    private static void LetOut(Socket seat)
    {
        seat.IsEnabled = true;
        EmptySeat(seat);
    }

    private void SetDoorsTouchable(bool areTouchable)
    {
        SetTouchable(_frontDoorHandle, areTouchable);
        SetTouchable(_rearDoorHandle, areTouchable);
    }

    private void ToggleRearDoor()
    {
        if (IsOpen(rearDoorAnimator)) Shut(rearDoorAnimator);
        else Open(rearDoorAnimator);
    }
}
