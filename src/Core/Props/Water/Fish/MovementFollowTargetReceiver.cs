namespace Framework.Custom;

/// <summary>
/// Calls fish to their food. The fish come to a thing that a finger holds over this component's socket, if the socket would take the thing.
/// </summary>
[Saved]
public class MovementFollowTargetReceiver : Prop
{
    public bool repeatFollowOrder; // whether the fish are called again and again, and so follow the thing
    public float followOrderIntervall = 0.5f; // seconds before each call, if the fish are called again and again
    public Vector3 followOffset; // where the fish come to, in units from the thing
    public FishMovement[] items = []; // the fish
    public bool goToConstantOffset; // whether the fish come to goToConstantOffsetWorld instead of the thing
    public Vector2 goToConstantOffsetWorld; // a point in the world

    protected override void Start()
    {
        Socket? socket = GetComponentBelow<Socket>(includeInactive: true);
        WhenOffered(socket, item => StartFollowTarget(item.Transform));
        WhenOfferEnds(socket, _ => StopFollowTarget());
    }

    /// <summary>Calls the fish to a thing, once or until <see cref="StopFollowTarget"/>: see <see cref="repeatFollowOrder"/>.</summary>
    public void StartFollowTarget(Transform? target)
    {
        if (repeatFollowOrder) StartRoutine(IE_CallAgainAndAgain(target));
        else FollowTarget(target);
    }

    /// <summary>Ends the repeated calls. The fish still swim to where they were called last.</summary>
    public void StopFollowTarget() => StopAllRoutines();

    /// <summary>Calls the fish once.</summary>
    public void FollowTarget(Transform? target)
    {
        if (target == null) return;
        Vector3 point = goToConstantOffset ? goToConstantOffsetWorld.WithZ(0) : target.Position + followOffset;
        foreach (FishMovement fish in items) fish.OrNone()?.MoveTo(point, delay: 0);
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
