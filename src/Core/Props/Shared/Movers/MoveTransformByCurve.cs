namespace Framework.Custom;

/// <summary>
/// Lets a thing drift away and come back again and again, such as a balloon in the sky. It becomes smaller on its way into the distance,
/// and rests for a few seconds at both ends.
/// </summary>
[Saved]
public class MoveTransformByCurve : Behaviour
{
    private const int SHORTEST_PAUSE = 3; // seconds
    private const int LONGEST_PAUSE = 6; // seconds

    public AnimationCurve? movementCurve; // how it rises on the way out
    public AnimationCurve? revertMovementCurve; // how it sinks on the way back, and how its size changes on both ways
    public float animationDuration = 10; // seconds for one way
    public Vector2 scaleRange = new(0.8f, 0.3f); // its scale when it is near, and when it is far away
    public Vector2 endPosition; // the far end, seen from its parent; the near end is its parent's position

    // Tweens and delegates are kept and used again, because these movements never end and would allocate memory all the time.
    private Tween? _acrossTween;
    private Tween? _upTween;
    private Tween? _scaleTween;

    private Action DriftAway => field ??= Execute;
    private Action ComeBack => field ??= Revert;

    protected override void Start() => Execute();

    /// <summary>Drifts away, and comes back afterwards.</summary>
    public void Execute() => Drift(endPosition, movementCurve, scaleRange.Y, next: ComeBack);

    /// <summary>Comes back, and drifts away again afterwards.</summary>
    public void Revert() => Drift(Vector2.Zero, revertMovementCurve, scaleRange.X, next: DriftAway);

    private void Drift(Vector2 target, AnimationCurve? heightCurve, float scale, Action next)
    {
        int pause = Chance.Range(SHORTEST_PAUSE, LONGEST_PAUSE + 1);
        _acrossTween = Transform.TweenLocalX(target.X, animationDuration, pause, reuse: _acrossTween).Eased(Ease.Linear);
        _upTween = Transform.TweenLocalY(target.Y, animationDuration, pause, reuse: _upTween).Eased(heightCurve);
        _scaleTween = Transform.TweenScale(scale, animationDuration, pause, reuse: _scaleTween).Eased(revertMovementCurve)
            .WhenComplete(next);
    }
}
