namespace Framework.Custom;

/// <summary>In a hoop: tells the machine of each ball that comes through, but not again while that one bounces about.</summary>
[Saved]
public class BasketballCollision2 : Behaviour
{
    public float cooldownForBall = 1; // seconds
    public BasketBallArcadeGame basketballArcadeGameScript = null!;

    private readonly Dictionary<Draggable, float> ballAndTimeTriggered = [];

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponentAbove<Draggable>() is not { } ball) return;
        if (ballAndTimeTriggered.TryGetValue(ball, out float last) && Time.Now <= last + cooldownForBall) return;
        ballAndTimeTriggered[ball] = Time.Now;
        basketballArcadeGameScript.Triggered();
    }
}
