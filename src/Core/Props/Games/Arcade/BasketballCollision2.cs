namespace Framework.Custom;

/// <summary>The net of a basketball hoop. It tells the machine of each ball that falls through, so that the machine counts it.</summary>
[Saved]
public class BasketballCollision2 : Behaviour
{
    public float cooldownForBall = 1; // seconds in which a ball isn't counted again, since it may bounce about in the net
    public BasketBallArcadeGame basketballArcadeGameScript = null!;

    private readonly Dictionary<Draggable, float> _countedAt = []; // when each ball was counted last

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponentAbove<Draggable>() is not { } ball) return;
        bool isCountedAlready = _countedAt.TryGetValue(ball, out float countedAt) && Time.Now <= countedAt + cooldownForBall;
        if (isCountedAlready) return;
        _countedAt[ball] = Time.Now;
        basketballArcadeGameScript.Triggered();
    }
}
