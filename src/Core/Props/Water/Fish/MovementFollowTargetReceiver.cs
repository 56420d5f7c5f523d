namespace Framework.Custom;

/// <summary>
/// Calls fish to their food: while a thing that its socket would take is held over the socket, the fish come to that thing.
/// </summary>
[Saved]
public class MovementFollowTargetReceiver : Prop
{
    public bool repeatFollowOrder; // whether the fish are called again and again, and so follow the thing
    public float followOrderIntervall = 0.5f; // seconds between two calls
    public Vector3 followOffset; // where the fish come to, in units from the thing
    public FishMovement[] items = []; // the fish
    public bool goToConstantOffset; // whether the fish come to a fixed point instead of the thing
    public Vector2 goToConstantOffsetWorld; // that fixed point, in the world

    protected override void Start()
    {
        Socket? socket = GetComponentBelow<Socket>(includeInactive: true);
        WhenOffered(socket, item => StartFollowTarget(item.Transform));
        WhenOfferEnds(socket, _ => StopFollowTarget());
    }

    public void StartFollowTarget(Transform? target)
    {
        if (repeatFollowOrder) StartRoutine(IE_CallAgainAndAgain(target));
        else FollowTarget(target);
    }

    public void StopFollowTarget() => StopAllRoutines();

    /// <summary>Calls the fish once.</summary>
    public void FollowTarget(Transform? target)
    {
        if (target == null) return;
        Vector3 point = goToConstantOffset ? goToConstantOffsetWorld.WithZ(0) : target.Position + followOffset;
        foreach (FishMovement fish in items) fish.OrNone()?.MoveTo(point, 0);
    }

    private IEnumerator IE_CallAgainAndAgain(Transform? target)
    {
        while (target != null)
        {
            yield return Wait.Seconds(followOrderIntervall);
            FollowTarget(target);
        }
    }
}
