namespace Framework.Custom;

/// <summary>A rocking horse. It rocks for a while when somebody is put on it, and again when its start button is pressed.</summary>
public class CorvelleFirstHorse : Prop
{
    private const float ROCKING_DEGREES = 20; // to either side

    public AudioClip? sound; // heard while the horse rocks
    public Clickable? startButton;
    public Clickable? stopButton;
    public bool isOn; // the horse is rocking
    public Transform objectToMove = null!; // carries the horse and its rider
    public float secondsToAnimate; // the least seconds that a ride takes: the last swing is always finished
    public float movementSpeed; // the seconds that one swing to one side takes: with less, the horse is faster
    public Ease easeType;

    private Socket _saddle = null!;
    private AudioController? _rockingAudio;
    private Work _ride = null!;

    protected override void Start()
    {
        _rockingAudio = this.AllocateLoop(sound);
        _saddle = GetComponentBelow<Socket>()!;
        _ride = new Work(this, IE_Rock, ComeToRest) { WhenInterrupted = Work.Interruption.BeginsAnew };
        WhenReceived(_saddle, TakeRider);
        WhenRemoved(_saddle, _ => _ride.BreakOff());
        WhenPressed(startButton, BeginIfRidden);
        WhenPressed(stopButton, _ride.BreakOff);

        objectToMove.LocalAngle = 0;
        bool rocksFromTheStart = isOn;
        isOn = false; // until a ride begins
        if (rocksFromTheStart) BeginIfRidden();
    }

    private void TakeRider(SocketHandlerBase rider)
    {
        rider.Transform.LocalAngle = 0;
        _ride.Begin();
    }

    private void BeginIfRidden()
    {
        if (_saddle.Count > 0) _ride.Begin();
    }

    private IEnumerator IE_Rock()
    {
        _rockingAudio.OrNone()?.Play();
        isOn = true;
        float startTime = Time.Now;
        while (Time.Now - startTime < secondsToAnimate)
        {
            RockTo(ROCKING_DEGREES);
            yield return Wait.Seconds(movementSpeed);
            RockTo(-ROCKING_DEGREES);
            yield return Wait.Seconds(movementSpeed);
        }
    }

    /// <summary>Is called at the end of each ride, also of one that was broken off.</summary>
    private void ComeToRest()
    {
        _rockingAudio.OrNone()?.Stop();
        RockTo(0);
        isOn = false;
    }

    private void RockTo(float degrees) => objectToMove.TweenLocalRotation(degrees, movementSpeed).Eased(easeType);
}
