using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Comes with siren and flashing lights, and takes somebody along on its stretcher.</summary>
[Saved]
public class AmbulanceVehicleTask : ShareableVehicleTask
{
    private const float FLASHES_EVERY = 0.1f; // seconds
    private const float SIREN_VOLUME = 0.5f;

    public ActionBase frontDoorAnimator = null!;
    public ActionBase rearDoorAnimator = null!;
    public Socket chairSocket = null!;
    public Socket sleepingSocket = null!;
    public GameObject beacons = null!;
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;
    public AudioClip? beaconSound;

    private Clickable? _rearDoorClickable;
    private Clickable? _frontDoorClickable;
    private AudioController? _beaconAudioController;
    private List<ActionBase> _beaconAnimators = [];

    protected override bool OpensOtherApp => true;

    protected override void Start()
    {
        base.Start();
        _rearDoorClickable = rearDoorAnimator.GetComponent<Clickable>();
        _frontDoorClickable = frontDoorAnimator.GetComponent<Clickable>();
        WhenTapped(_rearDoorClickable, RearDoorClickable_onPointerTap);
        _beaconAnimators = beacons.GetComponentsBelow<ActionBase>(includeInactive: true);
        Shut(rearDoorAnimator);
        SeatsOne(chairSocket);
        SeatsOne(sleepingSocket);
    }

    public override void Execute(int gameId)
    {
        chairSocket.IsEnabled = false;
        sleepingSocket.IsEnabled = false;
        StopInView();
        base.Execute(gameId);
        CloseDoors();
        PlayBeaconSound();
        StartBeaconAnimations();
    }

    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        Open(rearDoorAnimator);
        EnableDoors();
        sleepingSocket.IsEnabled = true;
        StopBeaconSound();
    }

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
        foreach (ActionBase beacon in _beaconAnimators) beacon.Revert();
        base.Tweener_GoToEndPositionComplete();
    }

    public override void DiscardSockets()
    {
        foreach (Socket seat in new Socket[] { chairSocket, sleepingSocket })
        {
            seat.IsEnabled = true;
            Empty(seat);
        }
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
        _beaconAudioController = Play(beaconSound, loop: true, SIREN_VOLUME);
    }

    public void StopBeaconSound()
    {
        _beaconAudioController.OrNone()?.Stop(); // also one that is hidden just now
        _beaconAudioController = null; // it serves others from now on
    }

    public void StartBeaconAnimations()
    {
        CancelCalls(nameof(PlayBeaconAnimations));
        CallRepeatedly(nameof(PlayBeaconAnimations), FLASHES_EVERY, FLASHES_EVERY);
    }

    public void PlayBeaconAnimations()
    {
        foreach (ActionBase beacon in _beaconAnimators) beacon.ExecuteRevert();
    }

    private void SetDoorsTouchable(bool areTouchable)
    {
        SetTouchable(_frontDoorClickable, areTouchable);
        SetTouchable(_rearDoorClickable, areTouchable);
    }

    private void RearDoorClickable_onPointerTap()
    {
        if (IsOpen(rearDoorAnimator)) Shut(rearDoorAnimator);
        else Open(rearDoorAnimator);
    }
}
