using Framework.Actions;

namespace Framework.Custom;

/// <summary>At a touch of the white ball the cue strikes it, and the next stroke of a shot that was drawn by chance is played.</summary>
[Saved]
public class PoolTable : Prop
{
    private const float CUE_STAYS_FOR = 1.5f; // seconds, from its strike on

    public float waitTimeBetweenTapAndCueRodMovement = 0.5f; // seconds
    public float waitBeforeResetingPool = 3; // seconds
    public Clickable cueBallClickable = null!;
    public Transform cueRodParent = null!;
    public Transform cueRodTransform = null!; // its action strikes: it draws back, and hits as that is reverted
    public Animator animator = null!;
    public ActionAudioControl? breakBallsSound;
    public ActionAudioControl? ballsHitSound;
    public ActionAudioControl? ballInPocketSound;
    public ActionAudioControl? mouseThrowBallSound;
    public ActionAudioControl? mouseNotThrowBallSound;
    public SpriteRenderer[] balls = [];
    public int[] defaultBallSorting = [];
    public PoolAnimation[] poolAnimations = [];

    private CircleCollider2D? cueBallCollider;
    private ActionTransform? cueRodActionTransform;
    private PoolAnimation? currentAnimation;
    private int currentAnimationState; // the next stroke; 0 before the first

    protected override void Start()
    {
        cueBallCollider = cueBallClickable.GetComponent<CircleCollider2D>();
        cueRodActionTransform = cueRodTransform.GetComponent<ActionTransform>();
        WhenPressed(cueBallClickable, CueBall_OnPressed);
        WhenGone(() => cueRodActionTransform?.m_transform.OnRevertEnd -= CueBall_OnHit);

        // The room may have been left in the middle of a shot, which is not saved.
        cueRodTransform.GameObject.IsActiveSelf = false;
        SetColliderEnabled();
        ShowBalls(true);
    }

    // The animation's clips call these.

    public void PlayBreakBallsSound() => breakBallsSound?.Execute();

    public void PlayBallsHitSound() => ballsHitSound?.Execute();

    public void PlayBallInPocketSound() => ballInPocketSound?.Execute();

    public void PlayMouseThrowBackSound() => mouseThrowBallSound?.Execute();

    public void PlayMouseNotThrowBackSound() => mouseNotThrowBallSound?.Execute();

    /// <summary>The next stroke may come.</summary>
    public void SetColliderEnabled() => cueBallCollider?.IsEnabled = true;

    /// <summary>The balls are gone for a while; by then the animation has laid them out anew.</summary>
    public void CurrentAnimationEnded()
    {
        currentAnimationState = 0;
        ShowBalls(false);
        StartRoutine(WaitAndEnableBallz());
    }

    public void SetDefaultBallSorting()
    {
        foreach ((SpriteRenderer ball, int order) in balls.Zip(defaultBallSorting)) ball.SortingOrder = order;
    }

    public void SetSortingForBall(int ballIndex, int sortingOrder) => balls[ballIndex].SortingOrder = sortingOrder;

    private void CueBall_OnPressed()
    {
        if (currentAnimationState == 0) currentAnimation = poolAnimations[Chance.Range(0, poolAnimations.Length)];
        cueBallCollider?.IsEnabled = false;
        StartRoutine(MoveCueRod(currentAnimation!));
    }

    private IEnumerator MoveCueRod(PoolAnimation shot)
    {
        cueRodParent.LocalAngle = shot.cueRodRotations[currentAnimationState];
        cueRodParent.LocalPosition = shot.cueRodPositions[currentAnimationState].WithZ(0);
        cueRodTransform.GameObject.IsActiveSelf = true;
        yield return Wait.Seconds(waitTimeBetweenTapAndCueRodMovement);

        cueRodActionTransform?.m_transform.OnRevertEnd -= CueBall_OnHit;
        cueRodActionTransform?.m_transform.OnRevertEnd += CueBall_OnHit;
        cueRodActionTransform?.Execute();
        yield return Wait.Seconds(CUE_STAYS_FOR);
        cueRodTransform.GameObject.IsActiveSelf = false;
    }

    private void CueBall_OnHit() => animator.SetTrigger(currentAnimation!.animationTriggers[currentAnimationState++]);

    private IEnumerator WaitAndEnableBallz()
    {
        yield return Wait.RealSeconds(waitBeforeResetingPool);
        ShowBalls(true);
        SetColliderEnabled();
    }

    private void ShowBalls(bool areShown)
    {
        foreach (SpriteRenderer ball in balls) ball.IsEnabled = areShown;
    }

    /// <summary>One shot: for each of its strokes, how the cue lies and what the animator plays.</summary>
    [Saved]
    public class PoolAnimation
    {
        public Vector2[] cueRodPositions = [];
        public float[] cueRodRotations = []; // degrees
        public string[] animationTriggers = [];
    }
}
