namespace Framework.Custom;

/// <summary>
/// Lets a thing drift away and come back again and again, such as a balloon in the sky. It becomes smaller on its way into the distance,
/// and rests for a few seconds at both ends.
/// </summary>
[Saved]
public class MoveTransformByCurve : Behaviour
{
    // The thing rests for a whole number of seconds.
    private const int SHORTEST_REST = 3;
    private const int LONGEST_REST = 6;

    public AnimationCurve? movementCurve; // how it rises on the way out
    public AnimationCurve? revertMovementCurve; // how it sinks on the way back, and how its size changes on both ways
    public float animationDuration = 10; // seconds for one way
    public Vector2 scaleRange = new(0.8f, 0.3f); // x is its scale at the near end, and y at the far end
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

    /// <param name="next">Is called at the end of the way.</param>
    private void Drift(Vector2 target, AnimationCurve? heightCurve, float scale, Action next)
    {
        int rest = Chance.Range(SHORTEST_REST, LONGEST_REST + 1);
        _acrossTween = Transform.TweenLocalX(target.X, animationDuration, rest, reuse: _acrossTween).Eased(Ease.Linear);
        _upTween = Transform.TweenLocalY(target.Y, animationDuration, rest, reuse: _upTween).Eased(heightCurve);

        // The three tweens end together, so one of them is enough to go on.
        _scaleTween = Transform.TweenScale(scale, animationDuration, rest, reuse: _scaleTween).Eased(revertMovementCurve)
            .WhenComplete(next);
    }
}
