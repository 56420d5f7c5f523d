namespace Framework.Custom;

/// <summary>A balloon that drifts off into the distance and comes back to its local zero, for ever.</summary>
[Saved]
public class MoveTransformByCurve : Behaviour
{
    private const int SHORTEST_PAUSE = 3; // seconds
    private const int LONGEST_PAUSE = 6; // seconds

    public AnimationCurve? movementCurve;
    public AnimationCurve? revertMovementCurve;
    public float animationDuration = 10;
    public Vector2 scaleRange = new(0.8f, 0.3f); // near and far
    public Vector2 endPosition;

    private Tween? _across;
    private Tween? _up;
    private Tween? _scaling;

    private Action GoOff => field ??= Execute;
    private Action ComeBack => field ??= Revert;

    protected override void Start() => Execute();

    public void Execute() => Drift(endPosition, movementCurve, scaleRange.Y, then: ComeBack);

    public void Revert() => Drift(Vector2.Zero, revertMovementCurve, scaleRange.X, then: GoOff);

    private void Drift(Vector2 to, AnimationCurve? rise, float scale, Action then)
    {
        int pause = Chance.Range(SHORTEST_PAUSE, LONGEST_PAUSE + 1);
        _across = Transform.TweenLocalX(to.X, animationDuration, pause, reuse: _across).Eased(Ease.Linear);
        _up = Transform.TweenLocalY(to.Y, animationDuration, pause, reuse: _up).Eased(rise);
        _scaling = Transform.TweenScale(scale, animationDuration, pause, reuse: _scaling).Eased(revertMovementCurve)
            .WhenComplete(then);
    }
}
