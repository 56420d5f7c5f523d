using Framework.Actions;

namespace Framework.Extensions;

/// <summary>An ambulance, which takes somebody along on its stretcher.</summary>
/// <remarks>
/// While the ambulance drives in or out, its doors are shut, its siren sounds, and nobody can get in. While it waits in the street, its
/// rear door is open, the stretcher takes somebody, and the siren is silent. The lights flash all the time.
/// </remarks>
[Saved]
public class AmbulanceVehicleTask : ShareableVehicleTask
{
    private const float FLASH_INTERVAL = 0.1f; // seconds
    private const float SIREN_VOLUME = 0.5f;

    public ActionBase frontDoorAnimator = null!;
    public ActionBase rearDoorAnimator = null!;
    public Socket chairSocket = null!; // the seat in the cab, which is shut from the call until DiscardSockets opens it
    public Socket sleepingSocket = null!; // the stretcher
    public GameObject beacons = null!; // holds the flashing lights
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;
    public AudioClip? beaconSound; // the siren

    private Clickable? _rearDoorHandle;
    private Clickable? _frontDoorHandle;
    private AudioController? _siren;
    private List<ActionBase> _lights = []; // each switches one light on or off

    protected override bool OpensOtherApp => true;

    protected override void Start()
    {
        base.Start();
        _rearDoorHandle = rearDoorAnimator.GetComponent<Clickable>();
        _frontDoorHandle = frontDoorAnimator.GetComponent<Clickable>();
        WhenTapped(_rearDoorHandle, ToggleRearDoor); // content wires the taps on the front door
        _lights = beacons.GetComponentsBelow<ActionBase>(includeInactive: true);
        Shut(rearDoorAnimator);
        LimitToOnePerson(chairSocket);
        LimitToOnePerson(sleepingSocket);
    }

    /// <summary>Makes the ambulance drive in if it is away, and drive out if it waits in the street.</summary>
    /// <param name="gameId">The game to which it drives when it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        chairSocket.IsEnabled = false;
        sleepingSocket.IsEnabled = false;
        ChooseStopInView();
        base.Execute(gameId);
        CloseDoors();
        StartSirenAndLights();
    }

    /// <summary>Opens the ambulance when it has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        Open(rearDoorAnimator);
        EnableDoors();
        sleepingSocket.IsEnabled = true;
        StopBeaconSound();
    }

    /// <summary>Shuts the ambulance, and makes it drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        DisableDoors();
        sleepingSocket.IsEnabled = false;
        Play(doorCloseSound);
        CloseDoors();
        StartSirenAndLights();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Stops the siren and the lights when the ambulance has driven out.</summary>
    public override void Tweener_GoToEndPositionComplete()
    {
        StopBeaconSound();
        CancelCalls(nameof(PlayBeaconAnimations));
        foreach (ActionBase light in _lights) light.Revert();
        base.Tweener_GoToEndPositionComplete();
    }

    /// <summary>Makes everybody get out, and opens both places to others.</summary>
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

    /// <summary>Lets fingers open and shut the doors.</summary>
    public void EnableDoors() => SetDoorsTouchable(true);

    /// <summary>Keeps fingers from opening and shutting the doors.</summary>
    public void DisableDoors() => SetDoorsTouchable(false);

    /// <summary>Starts the siren.</summary>
    public void PlayBeaconSound()
    {
        StopBeaconSound();
        _siren = Play(beaconSound, loop: true, SIREN_VOLUME);
    }

    /// <summary>Stops the siren.</summary>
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

    /// <summary>Switches each light on that is off, and each one off that is on.</summary>
    public void PlayBeaconAnimations()
    {
        foreach (ActionBase light in _lights) light.ExecuteRevert();
    }

    private static void LetOut(Socket place)
    {
        place.IsEnabled = true;
        EmptySeat(place);
    }

    private void StartSirenAndLights()
    {
        PlayBeaconSound();
        StartBeaconAnimations();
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
