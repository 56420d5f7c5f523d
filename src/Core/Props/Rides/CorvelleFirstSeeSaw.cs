namespace Framework.Custom;

/// <summary>A see-saw. One person alone on it sinks to the ground. Two go up and down until one of them is taken off.</summary>
public class CorvelleFirstSeeSaw : Prop
{
    // The heights of an arm, in units from its parent.
    public const float RAISED_Y = 0.6f;
    public const float LOWERED_Y = 0.3f;

    private const float SWING_SECONDS = 0.7f; // from one side to the other
    private const float SETTLE_SECONDS = 0.5f;
    private const float ARM_Z = 1;

    public Socket leftSocket = null!; // the left seat
    public Socket rightSocket = null!; // the right seat
    public Transform leftArm = null!; // carries the left seat
    public Transform rightArm = null!; // carries the right seat
    public Transform? plank; // a picture that tilts with the arms

    // The heights to which the next swing moves the arms. One of them is always RAISED_Y, and the other one LOWERED_Y.
    public float moveArmsLeft = LOWERED_Y;
    public float moveArmsRight = RAISED_Y;

    public Ease easeType;
    public AudioClip? loopSound; // heard while the see-saw swings

    private AudioController? _swingingAudio;
    private Tween? _leftSwing;
    private Tween? _rightSwing;
    private Routine? _swinging;

    /// <summary>Whether the see-saw swings.</summary>
    public bool isPlaying => _swinging is not null;

    private bool IsFull => leftSocket.Count > 0 && rightSocket.Count > 0;

    protected override void Start()
    {
        _swingingAudio = this.AllocateLoop(loopSound);
        WhenReceived(leftSocket, _ => SitDown(leftArm, moveArmsLeft));
        WhenReceived(rightSocket, _ => SitDown(rightArm, moveArmsRight));
        WhenRemoved(leftSocket, _ => Settle());
        WhenRemoved(rightSocket, _ => Settle());

        if (IsFull)
        {
            StartSwinging();
            return;
        }
        PutToRest(leftArm, leftSocket);
        PutToRest(rightArm, rightSocket);
    }

    protected override void LateUpdate(float seconds)
    {
        if (plank != null) plank.Angle = (rightArm.PositionXY - leftArm.PositionXY).Heading();
    }

    /// <summary>Starts the swinging, or stops it and raises both arms, however many people sit on the see-saw.</summary>
    public void PlayAnimation()
    {
        if (!isPlaying)
        {
            StartSwinging();
            return;
        }
        StopSwinging();
        leftArm.TweenLocalY(RAISED_Y, SETTLE_SECONDS);
        rightArm.TweenLocalY(RAISED_Y, SETTLE_SECONDS);
    }

    private static void PutToRest(Transform arm, Socket seat) =>
        arm.LocalPosition = new Vector3(arm.LocalX, FindRestingHeight(seat), ARM_Z);

    /// <summary>Returns the height of an arm while the see-saw doesn't swing.</summary>
    private static float FindRestingHeight(Socket seat) => seat.Count > 0 ? LOWERED_Y : RAISED_Y;

    /// <summary>Lets an arm sink on which somebody has sat down, or starts the swinging if both seats are taken.</summary>
    /// <param name="arm">The arm of the seat that somebody has taken.</param>
    /// <param name="nextHeight">The height to which the next swing would move this arm.</param>
    private void SitDown(Transform arm, float nextHeight)
    {
        bool isAtNextHeight = Maths.Approximately(nextHeight, arm.LocalY);
        if (isAtNextHeight) SwapHeights(); // otherwise, the first swing would move nothing

        if (IsFull) StartSwinging();
        else arm.TweenLocalY(LOWERED_Y, SETTLE_SECONDS);
    }

    /// <summary>Stops the swinging, and lets each arm sink that has somebody on it.</summary>
    private void Settle()
    {
        StopSwinging();
        leftArm.TweenLocalY(FindRestingHeight(leftSocket), SETTLE_SECONDS);
        rightArm.TweenLocalY(FindRestingHeight(rightSocket), SETTLE_SECONDS);
    }

    private void StartSwinging() => _swinging ??= StartRoutine(IE_Swing());

    private void StopSwinging()
    {
        _swingingAudio.OrNone()?.Stop();
        StopAllRoutines();
        _swinging = null;
        _leftSwing?.Kill();
        _rightSwing?.Kill();
    }

    private IEnumerator IE_Swing()
    {
        _swingingAudio.OrNone()?.Play();
        while (true)
        {
            _leftSwing = leftArm.TweenLocalY(moveArmsLeft, SWING_SECONDS).Eased(easeType);
            _rightSwing = rightArm.TweenLocalY(moveArmsRight, SWING_SECONDS).Eased(easeType);
            SwapHeights(); // for the next swing
            yield return Wait.Seconds(SWING_SECONDS);
        }
    }

    private void SwapHeights() => (moveArmsLeft, moveArmsRight) = (moveArmsRight, moveArmsLeft);
}
