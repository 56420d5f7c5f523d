namespace Framework.Custom;

/// <summary>While something that its socket would take is held over that, fish come to it.</summary>
[Saved]
public class MovementFollowTargetReceiver : Prop
{
    public bool repeatFollowOrder; // they are called again and again
    public float followOrderIntervall = 0.5f; // seconds
    public Vector3 followOffset; // from the thing
    public FishMovement[] items = [];
    public bool goToConstantOffset; // they come to a fixed point of the world instead
    public Vector2 goToConstantOffsetWorld;

    protected override void Start()
    {
        Socket? socket = GetComponentBelow<Socket>(includeInactive: true);
        WhenOffered(socket, item => StartFollowTarget(item.Transform));
        WhenOfferEnds(socket, _ => StopFollowTarget());
    }

    public void StartFollowTarget(Transform? target)
    {
        if (repeatFollowOrder) StartRoutine(IE_Follow(target));
        else FollowTarget(target);
    }

    public void StopFollowTarget() => StopAllRoutines();

    /// <summary>Calls them once.</summary>
    public void FollowTarget(Transform? target)
    {
        if (target == null) return;
        Vector3 point = goToConstantOffset ? goToConstantOffsetWorld.WithZ(0) : target.Position + followOffset;
        foreach (FishMovement fish in items) fish.OrNone()?.MoveTo(point, 0);
    }

    private IEnumerator IE_Follow(Transform? target)
    {
        while (target != null)
        {
            yield return Wait.Seconds(followOrderIntervall);
            FollowTarget(target);
        }
    }
}
