using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A ghost that can be caught while it flies about. When a catcher, such as a jar or a net, is carried over the ghost, the ghost shrinks
/// into it and returns unseen to its curtain. It can come out again half a minute later.
/// </summary>
public class CorvelleFirstCatchableGhost : Prop
{
    private const float SHRINK_SECONDS = 2;
    private const float SECONDS_UNTIL_FREE = 28; // after it has shrunk

    public CorvelleFirstHauntingCurtain hauntingCurtain = null!; // where it lives
    public bool free = true; // false from when it is caught until it may come out again

    private Socket _catchArea = null!; // notices catchers that are carried over the ghost
    private Tween? _shrinking;
    private Transform? _trap; // the part of the catcher that the ghost shrinks with
    private Action? _forgetCatcher;

    /// <summary>Whether it can be caught now. This stays false while it is not <see cref="free"/>.</summary>
    public bool IsInReach
    {
        get => _catchArea.IsEnabled;
        set => _catchArea.IsEnabled = value && free;
    }

    protected override void Start()
    {
        _catchArea = GetRequiredComponent<Socket>();
        _catchArea.IsEnabled = false;
        WhenOffered(_catchArea, BeginCatch);
        BeforeSave(FinishCatch);
    }

    public void SetGhostFree() => free = true;

    private void BeginCatch(SocketHandlerBase catcher)
    {
        if (!free || catcher.GetComponentBelow<DataHolderBool>() is not { } isCatcherFull) return;
        _trap = isCatcherFull.Transform;
        isCatcherFull.GetComponentAbove<EventSequencer>()?.Play(rewind: true); // the catcher's own show
        isCatcherFull.SetValue(true, 0, add: true);
        free = false;
        hauntingCurtain.StopCurrentGhostMovement();

        Transform.SetParent(_trap);
        _shrinking = _trap.TweenScale(0, SHRINK_SECONDS).WhenComplete(ReturnToCurtain);
        // If the catcher is thrown away meanwhile, the ghost must leave it first, or it would be lost as well.
        _forgetCatcher = WhenThrownAway(catcher.GetComponent<Draggable>(), FinishCatch);
    }

    /// <summary>Lets the ghost shrink to the end at once.</summary>
    private void FinishCatch() => _shrinking?.Kill(complete: true);

    private void ReturnToCurtain()
    {
        _forgetCatcher?.Invoke();
        Transform.SetParent(hauntingCurtain.Transform);
        hauntingCurtain.PutBackCurrentGhost();
        _trap.OrNone()?.LocalScale = Vector3.One;
        CallLater(nameof(SetGhostFree), SECONDS_UNTIL_FREE);
    }
}
