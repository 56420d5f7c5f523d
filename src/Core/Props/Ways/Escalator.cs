using Framework.Actions;

namespace Framework.Custom;

/// <summary>Moving stairs. Whoever waits at their end is taken along, on a step of their own, as soon as they run.</summary>
[Saved]
public class Escalator : Prop
{
    public Socket mainSocket = null!; // where one waits
    public GameObject socketToSpawn = null!; // the template of a step: a socket, with an action that moves it
    public Transform socketsParent = null!;
    public Vector2 spawnPosition; // of a new step, in the world
    public CrossSceneReference animatorReference = new(); // shows the stairs running

    private ActionBaseAnimator? animator;

    private IEnumerable<Socket> Steps => socketsParent.Children.Select(step => step.GetComponent<Socket>()).OfType<Socket>();

    protected override void Start()
    {
        WhenReceived(mainSocket, rider => TakeRiders(false));
        WhenRemoved(mainSocket, rider => TakeRiders(true));
        TakeRiders(mainSocket.Count == 0); // somebody fetched from here while the child was elsewhere has told nobody

        animator = animatorReference.GameObject?.GetComponent<ActionBaseAnimator>();
        animator?.OnAnimationChange += Animator_OnAnimationChange;
        WhenGone(() => animator?.OnAnimationChange -= Animator_OnAnimationChange);
        BeforeSave(EndRides);
    }

    private static void End(Socket step)
    {
        if (step == null) return;
        Draggable? rider = step.GetComponentBelow<Draggable>();
        if (step.TryToRemoveAll(drop: true, supressErrors: true)) rider?.ComeDown(); // or it would lie on whoever came before
        DestroyNow(step.GameObject); // at once, or it could still be saved
    }

    private void Animator_OnAnimationChange(object sender, int index, int length)
    {
        if (index == 0 && mainSocket.GetComponentBelow<Draggable>() is { } rider) TakeAlong(rider);
    }

    private void TakeAlong(Draggable rider)
    {
        int stepsBefore = Steps.Count();
        Socket step = Clone(socketToSpawn, spawnPosition.WithZ(0), Quaternion.Identity, socketsParent).GetComponent<Socket>()!;
        step.GetComponent<SortingGroup>()?.SortingOrder = stepsBefore;

        mainSocket.TryToRemoveAll(drop: false);
        step.TryToReceive(rider.GameObject, null, null, ReceivingSetting.DisableTweens);
        if (step.GetComponent<ActionTransform>() is not { } way) return;
        way.m_transform.OnExecuteEnd += () => End(step);
        way.Execute();
    }

    private void TakeRiders(bool isFree) => mainSocket.DefaultCollider?.IsEnabled = isFree;

    private void EndRides()
    {
        foreach (Socket step in Steps.ToArray()) End(step);
    }
}
