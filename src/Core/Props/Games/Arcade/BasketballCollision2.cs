namespace Framework.Custom;

/// <summary>
/// The net of a basketball hoop. It tells the machine of each ball that falls through, so that the machine counts it. The sound of the net
/// is a <see cref="BasketballCollision"/>.
/// </summary>
[Saved]
public class BasketballCollision2 : Behaviour
{
    public float cooldownForBall = 1; // seconds in which a ball isn't counted again, since it may bounce about in the net
    public BasketBallArcadeGame basketballArcadeGameScript = null!;

    // When each ball was counted last. Balls that no longer exist are not taken out: there are only few in a visit.
    private readonly Dictionary<Draggable, float> _countedAt = [];

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponentAbove<Draggable>() is not { } ball) return;
        bool wasJustCounted = _countedAt.TryGetValue(ball, out float countedAt) && Time.Now <= countedAt + cooldownForBall;
        if (wasJustCounted) return;

        _countedAt[ball] = Time.Now;
        basketballArcadeGameScript.Triggered();
    }
}
