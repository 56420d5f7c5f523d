using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A pool table that plays by itself. At each touch of the white ball, the cue strikes it, and an animation rolls the balls. Some strokes
/// after one another clear the table. Such a series is called a shot here.
/// </summary>
/// <remarks>
/// A stroke: <see cref="BeginStroke"/> keeps fingers from the white ball. <see cref="IE_MoveCue"/> lets the cue strike, and
/// <see cref="RollBalls"/> then starts the animation. At its end, the animation calls <see cref="SetColliderEnabled"/> for the next stroke,
/// or <see cref="CurrentAnimationEnded"/> after the last stroke of a shot.
/// </remarks>
[Saved]
public class PoolTable : Prop
{
    private const float SECONDS_UNTIL_CUE_HIDES = 1.5f; // after it begins to strike

    public float waitTimeBetweenTapAndCueRodMovement = 0.5f; // seconds
    public float waitBeforeResetingPool = 3; // seconds
    public Clickable cueBallClickable = null!;
    public Transform cueRodParent = null!; // is moved and turned to where the cue strikes from
    public Transform cueRodTransform = null!; // the cue, which has an ActionTransform for the strike
    public Animator animator = null!; // moves the balls
    public ActionAudioControl? breakBallsSound;
    public ActionAudioControl? ballsHitSound;
    public ActionAudioControl? ballInPocketSound;

    // If the white ball falls into a pocket, a mouse throws it back onto the table, or keeps it.
    public ActionAudioControl? mouseThrowBallSound;
    public ActionAudioControl? mouseNotThrowBallSound;

    public SpriteRenderer[] balls = [];
    public int[] defaultBallSorting = []; // the sorting order of each ball before the first stroke
    public PoolAnimation[] poolAnimations = []; // the shots, of which a random one is played

    private CircleCollider2D? _cueBallCollider;
    private ActionTransform? _strike; // draws the cue back, and reverts to hit the ball
    private Action? _forgetStrike;
    private PoolAnimation? _shot; // chosen at its first stroke
    private int _strokeIndex; // of the next stroke in the shot; the animation sets it back to 0 with CurrentAnimationEnded

    protected override void Start()
    {
        _cueBallCollider = cueBallClickable.GetComponent<CircleCollider2D>();
        _strike = cueRodTransform.GetComponent<ActionTransform>();
        WhenPressed(cueBallClickable, BeginStroke);

        // The room may have been saved in the middle of a shot. The shot itself is not saved.
        cueRodTransform.GameObject.IsActiveSelf = false;
        SetColliderEnabled();
        ShowBalls(true);
    }

    // The animation calls the following methods by their names.

    public void PlayBreakBallsSound() => breakBallsSound?.Execute();

    public void PlayBallsHitSound() => ballsHitSound?.Execute();

    public void PlayBallInPocketSound() => ballInPocketSound?.Execute();

    public void PlayMouseThrowBackSound() => mouseThrowBallSound?.Execute();

    public void PlayMouseNotThrowBackSound() => mouseNotThrowBallSound?.Execute();

    /// <summary>Lets a finger touch the white ball again, after a stroke.</summary>
    public void SetColliderEnabled() => _cueBallCollider?.IsEnabled = true;

    /// <summary>
    /// Leaves the table empty for a while, after the last stroke of a shot. Meanwhile the animation lays out the balls again.
    /// </summary>
    public void CurrentAnimationEnded()
    {
        _strokeIndex = 0;
        ShowBalls(false);
        StartRoutine(IE_ShowBallsAgain());
    }

    public void SetDefaultBallSorting()
    {
        foreach ((SpriteRenderer ball, int order) in balls.Zip(defaultBallSorting)) ball.SortingOrder = order;
    }

    public void SetSortingForBall(int ballIndex, int sortingOrder) => balls[ballIndex].SortingOrder = sortingOrder;

    private void BeginStroke()
    {
        if (_strokeIndex == 0) _shot = poolAnimations[Chance.Range(0, poolAnimations.Length)];
        _cueBallCollider?.IsEnabled = false;
        StartRoutine(IE_MoveCue(_shot!));
    }

    private IEnumerator IE_MoveCue(PoolAnimation shot)
    {
        cueRodParent.LocalAngle = shot.cueRodRotations[_strokeIndex];
        cueRodParent.LocalPosition = shot.cueRodPositions[_strokeIndex].WithZ(0);
        cueRodTransform.GameObject.IsActiveSelf = true;
        yield return Wait.Seconds(waitTimeBetweenTapAndCueRodMovement);

        // Listens only from here on: a strike that was saved half way goes on at the next visit, and must not roll any balls then.
        _forgetStrike?.Invoke();
        _forgetStrike = WhenReverted(_strike?.m_transform, RollBalls);
        _strike?.Execute();
        yield return Wait.Seconds(SECONDS_UNTIL_CUE_HIDES);
        cueRodTransform.GameObject.IsActiveSelf = false;
    }

    private void RollBalls()
    {
        animator.SetTrigger(_shot!.animationTriggers[_strokeIndex]);
        _strokeIndex++;
    }

    private IEnumerator IE_ShowBallsAgain()
    {
        yield return Wait.RealSeconds(waitBeforeResetingPool);
        ShowBalls(true);
        SetColliderEnabled();
    }

    private void ShowBalls(bool areShown)
    {
        foreach (SpriteRenderer ball in balls) ball.IsEnabled = areShown;
    }

    /// <summary>One shot. Each list has an entry for each stroke.</summary>
    [Saved]
    public class PoolAnimation
    {
        public Vector2[] cueRodPositions = []; // of the cue's tip, in units from the table's pivot
        public float[] cueRodRotations = []; // degrees
        public string[] animationTriggers = []; // the triggers of the animator that roll the balls
    }
}
