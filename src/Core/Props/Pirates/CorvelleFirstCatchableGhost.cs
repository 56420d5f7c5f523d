using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A ghost that shrinks into whatever can catch it, if that is carried over it in flight. Half a minute later it is back.
/// </summary>
public class CorvelleFirstCatchableGhost : Prop
{
    private const float SHRINKS_FOR = 2; // seconds
    private const float STAYS_AWAY = 28; // seconds

    public CorvelleFirstHauntingCurtain hauntingCurtain = null!;
    public bool free = true;

    private Socket socket = null!;
    private Tween? tween;
    private Transform? _trap; // the part of the catcher that it shrinks with
    private Action? _forgetCatcher;

    /// <summary>Only then does it feel what is carried over it.</summary>
    public bool IsInReach
    {
        get => socket.IsEnabled;
        set => socket.IsEnabled = value && free;
    }

    protected override void Start()
    {
        socket = GetRequiredComponent<Socket>();
        socket.IsEnabled = false;
        WhenOffered(socket, Socket_onEnteringOverSocket);
        BeforeSave(EndCatch);
    }

    public void SetGhostFree() => free = true;

    private void Socket_onEnteringOverSocket(SocketHandlerBase catcher)
    {
        if (!free || catcher.GetComponentBelow<DataHolderBool>() is not { } holder) return;
        _trap = holder.Transform;
        holder.GetComponentAbove<EventSequencer>()?.Play(rewind: true);
        holder.SetValue(true, 0, add: true);
        free = false;
        hauntingCurtain.StopCurrentGhostMovement();

        Transform.SetParent(_trap);
        tween = _trap.TweenScale(0, SHRINKS_FOR).WhenComplete(HandleTweenComplete);
        _forgetCatcher = WhenThrownAway(catcher.GetComponent<Draggable>(), EndCatch); // or the ghost would be lost with it
    }

    private void EndCatch() => tween?.Kill(complete: true);

    private void HandleTweenComplete()
    {
        _forgetCatcher?.Invoke();
        Transform.SetParent(hauntingCurtain.Transform);
        hauntingCurtain.PutBackCurrentGhost();
        _trap.OrNone()?.LocalScale = Vector3.One;
        CallLater(nameof(SetGhostFree), STAYS_AWAY);
    }
}
