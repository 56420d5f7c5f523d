namespace Framework.Custom;

/// <summary>A balloon that drifts off into the distance and comes back to its local zero, for ever.</summary>
[Saved]
public class MoveTransformByCurve : Behaviour
{
    private const int SHORTEST_PAUSE = 3, LONGEST_PAUSE = 6; // seconds

    // Saved in this order, under these names.
    public AnimationCurve? movementCurve, revertMovementCurve;
    public float animationDuration = 10;
    public Vector2 scaleRange = new(0.8f, 0.3f); // near and far
    public Vector2 endPosition;

    protected override void Start() => Execute();

    public void Execute() => Drift(endPosition, movementCurve, scaleRange.Y, then: Revert);

    public void Revert() => Drift(Vector2.Zero, revertMovementCurve, scaleRange.X, then: Execute);

    private void Drift(Vector2 to, AnimationCurve? rise, float scale, Action then)
    {
        int pause = Chance.Range(SHORTEST_PAUSE, LONGEST_PAUSE + 1);
        Transform.TweenLocalX(to.X, animationDuration, pause).Eased(Ease.Linear);
        Transform.TweenLocalY(to.Y, animationDuration, pause).Eased(rise);
        Transform.TweenScale(scale, animationDuration, pause).Eased(revertMovementCurve).WhenComplete(then);
    }
}
