namespace Framework.Custom;

/// <summary>A rocking horse that rocks for a while when somebody is put on it, or when its start button is pressed.</summary>
public class CorvelleFirstHorse : Prop
{
    private const float SWING = 20; // degrees

    public AudioClip? sound;
    public Clickable? startButton;
    public Clickable? stopButton;
    public bool isOn;
    public Transform objectToMove = null!;
    public float secondsToAnimate; // a ride lasts at least so long
    public float movementSpeed; // seconds a swing
    public Ease easeType;

    private Socket socket = null!;
    private AudioController? ac;
    private Work _ride = null!;

    protected override void Start()
    {
        ac = this.AllocateLoop(sound);
        socket = GetComponentBelow<Socket>()!;
        _ride = new Work(this, IE_Rock, ComeToRest) { WhenInterrupted = Work.Interruption.BeginsAnew };
        WhenReceived(socket, Socket_receivedHandlerBase);
        WhenRemoved(socket, _ => _ride.BreakOff());
        WhenPressed(startButton, BeginIfRidden);
        WhenPressed(stopButton, _ride.BreakOff);

        objectToMove.LocalAngle = 0;
        bool wasOn = isOn;
        isOn = false;
        if (wasOn) BeginIfRidden();
    }

    private void Socket_receivedHandlerBase(SocketHandlerBase rider)
    {
        rider.Transform.LocalAngle = 0;
        _ride.Begin();
    }

    private void BeginIfRidden()
    {
        if (socket.Count > 0) _ride.Begin();
    }

    private IEnumerator IE_Rock()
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
    }

    private void ComeToRest()
    {
        ac.OrNone()?.Stop();
        RockTo(0);
        isOn = false;
    }

    private void RockTo(float degrees) => objectToMove.TweenLocalRotation(degrees, movementSpeed).Eased(easeType);
}
