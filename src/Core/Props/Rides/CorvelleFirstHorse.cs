namespace Framework.Custom;

/// <summary>A rocking horse that rocks for a while when somebody is put on it, or when its start button is pressed.</summary>
public class CorvelleFirstHorse : Behaviour
{
    private const float SWING = 20; // degrees

    public AudioClip? sound;
    public Clickable? startButton, stopButton;
    public bool isOn;
    public Transform objectToMove = null!;
    public float secondsToAnimate; // a ride lasts at least so long
    public float movementSpeed;    // seconds a swing
    public Ease easeType;

    private Socket? socket;
    private AudioController? ac;

    protected override void Start()
    {
        ac = this.AllocateLoop(sound);
        socket = GetComponentBelow<Socket>()!;
        socket.onReceivedHandlerBase += Socket_receivedHandlerBase;
        socket.onRemovedHandlerBase += Socket_removedHandlerBase;
        startButton?.onPointerDown += StartButton_onPointerDown;
        stopButton?.onPointerDown += StopButton_onPointerDown;

        objectToMove.LocalAngle = 0;
        if (isOn && socket.Count > 0) StartRoutine(StartMovement());
        else isOn = false;
    }

    protected override void WhenDestroyed()
    {
        socket?.onReceivedHandlerBase -= Socket_receivedHandlerBase;
        socket?.onRemovedHandlerBase -= Socket_removedHandlerBase;
        startButton?.onPointerDown -= StartButton_onPointerDown;
        stopButton?.onPointerDown -= StopButton_onPointerDown;
    }

    private void Socket_receivedHandlerBase(SocketBase saddle, SocketHandlerBase rider)
    {
        rider.Transform.LocalAngle = 0;
        if (!isOn) StartRoutine(StartMovement());
    }

    private void Socket_removedHandlerBase(SocketBase saddle, SocketHandlerBase rider) => StopMovement();

    private void StartButton_onPointerDown(DownInputData inputData)
    {
        if (socket!.Count > 0 && !isOn) StartRoutine(StartMovement());
    }

    private void StopButton_onPointerDown(DownInputData inputData) => StopMovement();

    private IEnumerator StartMovement()
    {
        ac.OrNone()?.Play();
        isOn = true;
        for (float began = Time.Now; Time.Now - began < secondsToAnimate;)
        {
            RockTo(SWING);
            yield return Wait.Seconds(movementSpeed);
            RockTo(-SWING);
            yield return Wait.Seconds(movementSpeed);
        }
        StopMovement();
    }

    private void StopMovement()
    {
        StopAllRoutines();
        ac.OrNone()?.Stop();
        RockTo(0);
        isOn = false;
    }

    private void RockTo(float degrees) => objectToMove.TweenLocalRotation(degrees, movementSpeed).Eased(easeType);
}
