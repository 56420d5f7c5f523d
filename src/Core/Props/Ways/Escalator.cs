using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// One direction of a moving staircase. A person or thing waits in a socket at its end. When the stairs run, a step appears there, carries
/// the rider to the other end, and vanishes again.
/// </summary>
[Saved]
public class Escalator : Prop
{
    public Socket mainSocket = null!; // where a rider waits
    public GameObject socketToSpawn = null!; // the template of a step: a socket with an action that moves it
    public Transform socketsParent = null!; // the parent of the steps
    public Vector2 spawnPosition; // of a new step, in the world
    public CrossSceneReference animatorReference = new(); // the animation of the running stairs

    private ActionBaseAnimator? _runningStairs;

    private IEnumerable<Socket> Steps => socketsParent.Children.Select(step => step.GetComponent<Socket>()).OfType<Socket>();

    protected override void Start()
    {
        WhenReceived(mainSocket, _ => SetOpenForRiders(false));
        WhenRemoved(mainSocket, _ => SetOpenForRiders(true));
        SetOpenForRiders(mainSocket.Count == 0); // a rider may have been fetched from here while the child was in another room

        _runningStairs = animatorReference.GameObject?.GetComponent<ActionBaseAnimator>();
        _runningStairs?.OnAnimationChange += Animator_OnAnimationChange;
        WhenGone(() => _runningStairs?.OnAnimationChange -= Animator_OnAnimationChange);
        BeforeSave(EndRides);
    }

    private static void EndRide(Socket step)
    {
        if (step == null) return;
        Draggable? rider = step.GetComponentBelow<Draggable>();
        bool hasLeftStep = step.TryToRemoveAll(drop: true, supressWarnings: true);
        if (hasLeftStep) rider?.ComeDown(); // beside earlier riders, not on top of them
        DestroyNow(step.GameObject); // at once, or the step could still be saved
    }

    // Takes the waiting rider along each time that the animation of the stairs begins anew.
    private void Animator_OnAnimationChange(object sender, int index, int length)
    {
        if (index == 0 && mainSocket.GetComponentBelow<Draggable>() is { } rider) StartRide(rider);
    }

    private void StartRide(Draggable rider)
    {
        int stepsBefore = Steps.Count();
        Socket step = Clone(socketToSpawn, spawnPosition.WithZ(0), Quaternion.Identity, socketsParent).GetComponent<Socket>()!;
        step.GetComponent<SortingGroup>()?.SortingOrder = stepsBefore; // in front of earlier riders

        mainSocket.TryToRemoveAll(drop: false);
        step.TryToReceive(rider.GameObject, null, null, ReceivingSetting.DisableTweens);
        if (step.GetComponent<ActionTransform>() is not { } ride) return;
        ride.m_transform.OnExecuteEnd += () => EndRide(step);
        ride.Execute();
    }

    // Only one rider at a time can wait.
    private void SetOpenForRiders(bool isOpen) => mainSocket.DefaultCollider?.IsEnabled = isOpen;

    private void EndRides()
    {
        foreach (Socket step in Steps.ToArray()) EndRide(step);
    }
}
