using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A ghost that can be caught while it flies about. When a catcher, such as a jar or a net, is carried over the ghost, the ghost shrinks
/// into it and returns unseen to its curtain. It can come out again half a minute later.
/// </summary>
/// <remarks>
/// A catcher has a part with a <see cref="DataHolderBool"/>, its trap, into which the ghost shrinks. The first value there becomes true at
/// a catch. A full catcher hides its trap, and so catches nobody else. What is seen and heard of a caught ghost belongs to the catcher: an
/// <see cref="EventSequencer"/> above the trap begins it.
/// </remarks>
public class CorvelleFirstCatchableGhost : Prop
{
    private const float SHRINK_SECONDS = 2;
    private const float SECONDS_UNTIL_FREE = 30 - SHRINK_SECONDS; // after it has shrunk

    public CorvelleFirstHauntingCurtain hauntingCurtain = null!; // where it lives
    public bool free = true; // false from the moment in which the ghost is caught until it may come out again

    private Socket _catchArea = null!; // notices catchers that are carried over the ghost
    private Tween? _shrinking;
    private Transform? _trap; // the part of the catcher that the ghost shrinks with
    private Action? _stopWatchingCatcher;

    protected override void Start()
    {
        _catchArea = GetRequiredComponent<Socket>();
        _catchArea.IsEnabled = false;
        WhenOffered(_catchArea, BeginCatch);
        BeforeSave(FinishCatch);
    }

    /// <summary>Lets the ghost come out of its curtain again.</summary>
    public void SetGhostFree() => free = true;

    /// <summary>Sets whether the ghost is flying about. A flying ghost can be caught, unless that has just happened.</summary>
    internal void SetFlying(bool isFlying) => _catchArea.IsEnabled = isFlying && free;

    private void BeginCatch(SocketHandlerBase catcher)
    {
        if (!free || catcher.GetComponentBelow<DataHolderBool>() is not { } trap) return;
        _trap = trap.Transform;
        trap.GetComponentAbove<EventSequencer>()?.Play(rewind: true);
        trap.SetValue(true, index: 0, add: true);
        free = false;
        hauntingCurtain.StopCurrentGhostMovement();

        Transform.SetParent(_trap);
        _shrinking = _trap.TweenScale(0, SHRINK_SECONDS).WhenComplete(ReturnToCurtain);
        // If the catcher is thrown away meanwhile, the ghost must leave it first, or it would be lost as well.
        _stopWatchingCatcher = WhenThrownAway(catcher.GetComponent<Draggable>(), FinishCatch);
    }

    /// <summary>Lets the ghost shrink to the end at once.</summary>
    private void FinishCatch() => _shrinking?.Kill(complete: true);

    private void ReturnToCurtain()
    {
        _stopWatchingCatcher?.Invoke();
        Transform.SetParent(hauntingCurtain.Transform);
        hauntingCurtain.PutBackCurrentGhost();
        _trap.OrNone()?.LocalScale = Vector3.One; // ready for the next catch
        CallLater(nameof(SetGhostFree), SECONDS_UNTIL_FREE);
    }
}
