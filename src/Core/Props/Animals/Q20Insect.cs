using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// An insect that has left its log. It flies from goal to goal, and rests in between. When a finger catches it, it turns into a toy in a
/// jar. Its picture faces left.
/// </summary>
/// <remarks>
/// The insect is a child of the jar's socket, and the toy is a hidden part of the insect. A finger executes the swap, and this component
/// puts the toy into the jar. The name of this class is saved, so it can't be changed to a better one.
/// </remarks>
[Saved]
public class Q20Insect : Prop
{
    public ActionGameObjectSwap? draggableTransformer; // hides the insect and shows the toy when a finger catches it
    public GameObject? draggableGo; // the toy into which the caught insect turns
    public Q20Insect? prefab; // the template from which this insect was copied
    public float movementSpeed; // units a second, along the longer of the ways sideways and up
    public float waitTimeToNextDestination = 10; // seconds
    public AnimationCurve? yCurve; // how the insect rises and sinks on its way
    public Vector2 addOffsetFirstDestinationInterval = new(-0.5f, 0.5f); // how far left and right of its first goal it may fly, in units

    // Events for content. A catch raises OnStopped, OnFlyEnded and OnCatched, in this order.
    public FrameworkEvent OnFlyStarted = new(); // the insect sets off for a goal
    public FrameworkEvent OnFlyEnded = new(); // it has reached a goal other than the first, or was caught
    public FrameworkEvent OnStopped = new(); // it was caught, and ends its flight
    public FrameworkEvent OnCatched = new(); // the toy is in the jar
    public FrameworkEvent OnFirstDestinationReached = new();

    public Q20InsectSpawner? insectSpawner; // the log, which knows the goals
    public bool firstDestination = true; // the insect hasn't reached its first goal yet
    public bool isFlying; // until it is caught, also while it rests

    private int _goalIndex = -1; // of the goal to which the insect flew last

    protected override void Start()
    {
        if (draggableTransformer is { actionModule: { } swap })
        {
            swap.OnExecuteStart += Catch;
            WhenGone(() => swap.OnExecuteStart -= Catch);
        }

        // A flight isn't saved. So the insect sets off again when the child comes back.
        if (isFlying && !Transform.IsTweening()) Fly();
    }

    public void Fly()
    {
        if (ChooseDestination() is not { } goal) return;
        Vector2 way = goal - Transform.PositionXY;
        float seconds = MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) / movementSpeed;
        bool fliesRight = way.X > 0;
        isFlying = true;
        Transform.LocalScale = new Vector3(fliesRight ? -1 : 1, 1, 0);
        OnFlyStarted?.Invoke();

        // The insect flies to the side at an even speed, and rises and sinks by the curve.
        Transform.KillTweens();
        Transform.TweenX(goal.X, seconds).Eased(Ease.Linear).WhenComplete(Arrive);
        Transform.TweenY(goal.Y, seconds).Eased(yCurve);
    }

    public void StopFlying()
    {
        Transform.KillTweens();
        CancelCalls(nameof(Fly));
        isFlying = false;
        OnStopped?.Invoke();
        OnFlyEnded?.Invoke();
    }

    private void Arrive()
    {
        if (firstDestination) OnFirstDestinationReached?.Invoke();
        else OnFlyEnded?.Invoke();
        firstDestination = false;
        CallLater(nameof(Fly), waitTimeToNextDestination);
    }

    /// <summary>
    /// Chooses where to fly next: first to the log's first goal, and from then on to any goal but the one where the insect is.
    /// </summary>
    /// <returns>A point in the world; null if the insect has no log any more, or the log has no goals.</returns>
    private Vector2? ChooseDestination()
    {
        if (insectSpawner == null) return null;
        if (firstDestination && insectSpawner.firstDestination is { } first)
        {
            float aside = Chance.Range(addOffsetFirstDestinationInterval.X, addOffsetFirstDestinationInterval.Y);
            return first.PositionXY + new Vector2(aside, 0);
        }

        Transform[] goals = insectSpawner.targetDestinations;
        if (goals.Length == 0) return null;
        int[] others = [.. Enumerable.Range(0, goals.Length).Where(index => index != _goalIndex)];
        if (others.Length > 0) _goalIndex = others[Chance.Range(0, others.Length)];
        return goals[_goalIndex].PositionXY;
    }

    /// <summary>Puts the toy into the jar, and lets the log send out another insect of this kind.</summary>
    private void Catch()
    {
        Socket? jar = Transform.Parent?.GetComponent<Socket>();
        if (draggableGo == null || jar is null) return;
        StopFlying();
        draggableGo.IsActiveSelf = true; // a socket takes nothing that is hidden
        jar.TryToReceive(draggableGo);
        if (insectSpawner != null && prefab != null) insectSpawner.availableInsects.Add(prefab);
        OnCatched?.Invoke();
        Destroy(GameObject);
    }
}
