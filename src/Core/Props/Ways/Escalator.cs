using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// One direction of an escalator. A person or a thing, the rider, waits in a socket at the lower or the upper end. While the escalator
/// runs, a step appears there, carries the rider to the other end, and vanishes again.
/// </summary>
[Saved]
public class Escalator : Prop
{
    public Socket mainSocket = null!; // where a rider waits
    public GameObject socketToSpawn = null!; // the template of a step: a socket with an ActionTransform that moves it to the other end
    public Transform socketsParent = null!; // the parent of the steps
    public Vector2 spawnPosition; // where a new step appears, in the world
    public CrossSceneReference animatorReference = new(); // the animation of the running escalator

    private ActionBaseAnimator? _runningAnimation;

    private IEnumerable<Socket> Steps => socketsParent.Children.Select(step => step.GetComponent<Socket>()).OfType<Socket>();

    protected override void Start()
    {
        WhenReceived(mainSocket, _ => SetOpenForRiders(false));
        WhenRemoved(mainSocket, _ => SetOpenForRiders(true));
        SetOpenForRiders(mainSocket.Count == 0); // a rider may have been fetched from here while the child was in another room

        _runningAnimation = animatorReference.GameObject?.GetComponent<ActionBaseAnimator>();
        _runningAnimation?.OnAnimationChange += Animator_OnAnimationChange;
        WhenGone(() => _runningAnimation?.OnAnimationChange -= Animator_OnAnimationChange);
        BeforeSave(EndRides);
    }

    private static void EndRide(Socket step)
    {
        if (step == null) return;
        Draggable? rider = step.GetComponentBelow<Draggable>();
        bool hasLeftStep = step.TryToRemoveAll(drop: true, supressWarnings: true);
        if (hasLeftStep) rider?.ComeDown(); // steps aside first, so as not to hide earlier riders
        DestroyNow(step.GameObject); // at once, or the step could still be saved
    }

    // The waiting rider steps on when the animation, which loops while the escalator runs, shows its first picture.
    private void Animator_OnAnimationChange(object sender, int index, int length)
    {
        if (index == 0 && mainSocket.GetComponentBelow<Draggable>() is { } rider) StartRide(rider);
    }

    private void StartRide(Draggable rider)
    {
        int ridersBefore = Steps.Count();
        GameObject newStep = Clone(socketToSpawn, spawnPosition.WithZ(0), Quaternion.Identity, parent: socketsParent);
        Socket step = newStep.GetComponent<Socket>()!;
        step.GetComponent<SortingGroup>()?.SortingOrder = ridersBefore; // the more riders there are, the further in front the next one is

        mainSocket.TryToRemoveAll(drop: false);
        step.TryToReceive(rider.GameObject, null, null, ReceivingSetting.DisableTweens);
        if (step.GetComponent<ActionTransform>() is not { } ride) return; // the rider stays on the step until the room is saved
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
