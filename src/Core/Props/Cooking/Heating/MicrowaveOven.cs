using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A microwave oven. It heats what is on its turntable while its digits count down: popcorn puffs up, and a spoon makes sparks. While the
/// door is open, the oven waits.
/// </summary>
[Saved]
public partial class MicrowaveOven : Prop
{
    // The parts, and how they behave.
    public Socket socket = null!; // the turntable; its zone has to be a box, which is the inside of the oven
    public Clickable? buttonClickable;
    public ActionBaseAnimator? buttonAnimator; // on while the oven runs
    public Clickable? doorClickable;
    public ActionBaseAnimator? doorAnimator; // on while the door is open
    public ParticleSystemEntity? smokePsEntity; // steam, from a dish without metal
    public ParticleSystemEntity? metalPsEntity; // sparks, from metal
    public KeyTag? microwaveableDraggableKeyTag; // marks food that changes when it is heated
    public AudioClip? workingSound;
    public AudioClip? workingWithMetalSound;
    public AudioClip? finishSound;
    public AudioClip? openDoorSound;
    public AudioClip? closeDoorSound;
    public int workingDuration; // seconds
    public float socketYPositionOffset = 0.1f; // how far the dish is above and below the middle as it goes round, in units
    public Sprite[] digitalSprites = [];
    public SpriteRenderer[] digitalSpriteRenderers = [];

    // What the oven does at present.
    public bool firstStart = true; // the child has never been here, and the digits still have to be set
    public SocketHandlerBase? currentItemInSocket;
    public float maxMovingOffset; // how far the dish moves to each side as it goes round, in units
    public float angle; // of the turntable, in degrees
    public IntToSpritesConverter? intToSpritesConverter; // the digits
    public bool isOn; // the oven heats, or waits because its door is open
    public bool metalInside; // the dish is of metal
    public ActionGameObjectSwap? microwaveableActionGameObjectSwap; // changes the dish that is inside, if heat does that

    public FrameworkEvent Started = new();
    public FrameworkEvent Paused = new(); // the door was opened
    public FrameworkEvent Resumed = new(); // heat is on again; an oven with a door raises this at the start, too
    public FrameworkEvent Stopped = new();

    private AudioController? _working;
    private AudioController? _workingWithMetal;
    private AudioController? _finished;
    private AudioController? _doorOpens;
    private AudioController? _doorCloses;

    private bool IsDoorOpen => doorAnimator is { isOn: true };

    // A door or a button that moves cannot be turned round half way: after a press, the door would look open while the oven takes it for
    // shut. So a press counts only once they have come to rest.
    private bool IsMoving => doorAnimator is { IsRunning: true } || buttonAnimator is { IsRunning: true };

    private IntToSpritesConverter Timer => intToSpritesConverter ??= new(digitalSprites, digitalSpriteRenderers, this);

    protected override void Start()
    {
        if (!HasTurntable()) return;
        if (firstStart) Timer.ShowNumber(0);
        firstStart = false;

        Timer.CountDownFinished += StopWorking;
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, _ => ForgetDish());
        WhenTapped(buttonClickable, PressButton);
        WhenTapped(doorClickable, PressDoor);
        _working = this.AllocateLoop(workingSound);
        _workingWithMetal = this.AllocateLoop(workingWithMetalSound);
        _finished = this.AllocateHere(finishSound);
        _doorOpens = this.AllocateHere(openDoorSound);
        _doorCloses = this.AllocateHere(closeDoorSound);

        if (currentItemInSocket == null && socket.Elements.FirstOrDefault() is { } dish) Socket_OnReceived(dish);
        bool wasHeatingWhenSaved = isOn && !IsDoorOpen;
        if (wasHeatingWhenSaved) Resume();
    }

    private void PressButton()
    {
        if (IsMoving) return;
        if (isOn) StopWorking();
        else StartWorking();
    }

    private void PressDoor()
    {
        if (IsMoving) return;
        if (IsDoorOpen) CloseDoor();
        else OpenDoor();
    }

    private void StartWorking()
    {
        isOn = true;
        buttonAnimator?.Execute();
        if (doorAnimator != null)
        {
            ShutDoor();
            Resume();
        }
        else
        {
            StartHeating();
        }
        Timer.StartCountDown(workingDuration); // must come last, because Resume goes on with the countdown that has ended
        Started?.Invoke();
    }

    private void StopWorking()
    {
        isOn = false;
        StopHeating();
        buttonAnimator?.Revert();
        Timer.ResetCountDown();
        Stopped?.Invoke();
        _finished?.Play();
    }

    private void OpenDoor()
    {
        doorAnimator?.Execute();
        _doorOpens?.Play();
        SetSteamDrifting(isDoorOpen: true);
        if (!isOn) return;
        StopHeating();
        Timer.PauseCountDown();
        Paused?.Invoke();
    }

    /// <summary>Shuts the door. An oven that is on heats again then.</summary>
    private void CloseDoor()
    {
        ShutDoor();
        if (isOn) Resume();
    }

    /// <summary>Shuts the door if it is open, and changes nothing about the heating.</summary>
    private void ShutDoor()
    {
        if (IsDoorOpen) // a door that is shut already would swing open and shut again
        {
            doorAnimator!.Revert();
            _doorCloses?.Play();
        }
        SetSteamDrifting(isDoorOpen: false);
    }

    private void Resume()
    {
        StartHeating();
        Timer.ResumeCountDown();
        Resumed?.Invoke();
    }

    /// <summary>Returns whether the turntable is wired as the oven needs it, and logs an error if not.</summary>
    private bool HasTurntable()
    {
        if (socket == null)
        {
            Debug.LogError("You must assign a value for the socket variable", this);
            return false;
        }
        if (socket.zone.OrNone()?.zoneCollider is BoxCollider2D) return true;
        Debug.LogError($"For this feature you need to use a BoxCollider2D for the Socket's ({socket.Name}) Zone", this);
        return false;
    }
}
