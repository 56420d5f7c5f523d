namespace Framework.Custom;

/// <summary>A see-saw: whoever sits on it alone sinks, and two go up and down until one is taken off.</summary>
public class CorvelleFirstSeeSaw : Prop
{
    // Local heights of an arm.
    public const float RAISED_Y = 0.6f;
    public const float LOWERED_Y = 0.3f;

    private const float SWING_SECONDS = 0.7f;
    private const float SETTLE_SECONDS = 0.5f;

    public Socket leftSocket = null!;
    public Socket rightSocket = null!;
    // Each carries its seat.
    public Transform leftArm = null!;
    public Transform rightArm = null!;
    public Transform? plank; // a picture that tilts on its pivot with the arms
    // Where the next swing goes.
    public float moveArmsLeft = LOWERED_Y;
    public float moveArmsRight = RAISED_Y;
    public Ease easeType;
    public AudioClip? loopSound;

    private int childsCount;
    private AudioController? ac;
    private Tween? leftTween;
    private Tween? rightTween;
    private Routine? seasawAnimation;

    public bool isPlaying => seasawAnimation is not null;

    protected override void Start()
    {
        ac = this.AllocateLoop(loopSound);
        WhenReceived(leftSocket, _ => SitDown(leftArm, moveArmsLeft));
        WhenReceived(rightSocket, _ => SitDown(rightArm, moveArmsRight));
        WhenRemoved(leftSocket, _ => Settle());
        WhenRemoved(rightSocket, _ => Settle());

        if (CountChildren() == 2)
        {
            StartSwinging();
            return;
        }
        leftArm.LocalPosition = new Vector3(leftArm.LocalX, RestingHeight(leftSocket), 1);
        rightArm.LocalPosition = new Vector3(rightArm.LocalX, RestingHeight(rightSocket), 1);
    }

    protected override void LateUpdate(float seconds)
    {
        if (plank != null) plank.Angle = (rightArm.PositionXY - leftArm.PositionXY).Heading();
    }

    /// <summary>Starts or stops the swinging, whoever sits on it.</summary>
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

    private static float RestingHeight(Socket seat) => seat.Count > 0 ? LOWERED_Y : RAISED_Y;

    // Counted anew each time: one who is snatched away while still gliding in leaves without having arrived.
    private int CountChildren() => childsCount = Math.Sign(leftSocket.Count) + Math.Sign(rightSocket.Count);

    private void SitDown(Transform arm, float nextHeight)
    {
        if (Maths.Approximately(nextHeight, arm.LocalY)) SwapHeights(); // so that the first swing is one
        if (CountChildren() < 2) arm.TweenLocalY(LOWERED_Y, SETTLE_SECONDS);
        else StartSwinging();
    }

    private void Settle()
    {
        CountChildren();
        StopSwinging();
        leftArm.TweenLocalY(RestingHeight(leftSocket), SETTLE_SECONDS);
        rightArm.TweenLocalY(RestingHeight(rightSocket), SETTLE_SECONDS);
    }

    private void StartSwinging() => seasawAnimation ??= StartRoutine(AnimateSeeSaw());

    private void StopSwinging()
    {
        ac.OrNone()?.Stop();
        StopAllRoutines();
        seasawAnimation = null;
        leftTween?.Kill();
        rightTween?.Kill();
    }

    private IEnumerator AnimateSeeSaw()
    {
        ac.OrNone()?.Play();
        while (true)
        {
            leftTween = leftArm.TweenLocalY(moveArmsLeft, SWING_SECONDS).Eased(easeType);
            rightTween = rightArm.TweenLocalY(moveArmsRight, SWING_SECONDS).Eased(easeType);
            SwapHeights();
            yield return Wait.Seconds(SWING_SECONDS);
        }
    }

    private void SwapHeights() => (moveArmsLeft, moveArmsRight) = (moveArmsRight, moveArmsLeft);
}
