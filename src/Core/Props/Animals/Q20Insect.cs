using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// An insect that flies from place to place and rests in between. When it is caught, it lies in the jar that it flies about, as
/// a thing to carry. It is drawn facing left.
/// </summary>
[Saved]
public class Q20Insect : Prop
{
    public ActionGameObjectSwap? draggableTransformer; // its start is the catch
    public GameObject? draggableGo; // what it is caught as
    public Q20Insect? prefab; // what it was copied from
    public float movementSpeed; // units a second, along the longer way
    public float waitTimeToNextDestination = 10; // seconds
    public AnimationCurve? yCurve;
    public Vector2 addOffsetFirstDestinationInterval = new(-0.5f, 0.5f); // to the side of the first, from … to
    public FrameworkEvent OnFlyStarted = new();
    public FrameworkEvent OnFlyEnded = new();
    public FrameworkEvent OnStopped = new();
    public FrameworkEvent OnCatched = new();
    public FrameworkEvent OnFirstDestinationReached = new();
    public Q20InsectSpawner? insectSpawner;
    public bool firstDestination = true; // where it flies next
    public bool isFlying;

    private int lastIndex = -1;

    protected override void Start()
    {
        if (draggableTransformer is { actionModule: { } swap })
        {
            swap.OnExecuteStart += Catch;
            WhenGone(() => swap.OnExecuteStart -= Catch);
        }
        if (isFlying && !Transform.IsTweening()) Fly(); // the child has come back
    }

    public void Fly()
    {
        if (ChooseDestination() is not { } goal) return;
        Vector2 way = goal - Transform.PositionXY;
        float seconds = MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) / movementSpeed;
        isFlying = true;
        Transform.LocalScale = new Vector3(way.X > 0 ? -1 : 1, 1, 0);
        OnFlyStarted?.Invoke();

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

    /// <summary>Any but the last. If there is no other, it stays there: its way has no length.</summary>
    private Vector2? ChooseDestination()
    {
        if (insectSpawner == null) return null; // it was carried away from there
        if (firstDestination && insectSpawner.firstDestination is { } first)
        {
            float aside = Chance.Range(addOffsetFirstDestinationInterval.X, addOffsetFirstDestinationInterval.Y);
            return first.PositionXY + new Vector2(aside, 0);
        }
        Transform[] goals = insectSpawner.targetDestinations;
        int[] others = [.. Enumerable.Range(0, goals.Length).Where(i => i != lastIndex)];
        if (others.Length > 0) lastIndex = others[Chance.Range(0, others.Length)];
        return goals.Length == 0 ? null : goals[lastIndex].PositionXY;
    }

    private void Catch()
    {
        if (draggableGo == null || Transform.Parent?.GetComponent<Socket>() is not { } jar) return;
        StopFlying();
        draggableGo.IsActiveSelf = true; // what is hidden can't slip into the jar
        jar.TryToReceive(draggableGo);
        if (insectSpawner != null && prefab != null) insectSpawner.availableInsects.Add(prefab);
        OnCatched?.Invoke();
        Destroy(GameObject);
    }
}
