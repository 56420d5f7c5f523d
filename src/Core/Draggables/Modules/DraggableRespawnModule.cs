using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds a holder in which a thing comes back that was thrown away, eaten or broken.</summary>
public abstract class DraggableRespawnModuleBase : DraggableModuleBase
{
    // Each return raises one of these, by the holder in which the thing is now.
    public event Action? OnRespawnInCurrentParent;
    public event Action? OnRespawnInOriginalParent;
    public event Action? OnRespawnInAlternateParent;

    /// <summary>Brings the thing back after its interval.</summary>
    /// <param name="force">Whether it comes back at once instead.</param>
    public abstract void StartRespawnProcess(bool force);

    public abstract void StopRespawnProcess();

    /// <summary>Begins or ends to wait until one of the sockets has room that may take the thing back.</summary>
    public abstract void ToggleRespawnListeners(bool add);

    public void DispatchOnRespawnInCurrentParent() => OnRespawnInCurrentParent?.Invoke();

    public void DispatchOnRespawnInOriginalParent() => OnRespawnInOriginalParent?.Invoke();

    public void DispatchOnRespawnInAlternateParent() => OnRespawnInAlternateParent?.Invoke();
}

/// <summary>Tries a thing's first holder and then the alternate ones in order, and waits for a free socket if all are taken.</summary>
public class DraggableRespawnModule : DraggableRespawnModuleBase
{
    private readonly List<Socket> _watched = [];
    private Routine? _delayedAttempt;

    private GameObject Item => draggable.GameObject;

    private Component? OriginalParent => DraggableBase.FindStored(draggable.OriginalParent);

    public override void StartRespawnProcess(bool force)
    {
        CancelDelayedAttempt();
        if (force) TryToRespawn();
        else _delayedAttempt = managerRunner.OrNone()?.StartRoutine(IE_TryLater()); // the thing itself is inactive
    }

    public override void StopRespawnProcess()
    {
        draggable.IsRespawning = false;
        CancelDelayedAttempt();
        ToggleRespawnListeners(false);
    }

    public override void ToggleRespawnListeners(bool add)
    {
        foreach (Socket socket in _watched)
        {
            socket.onRemovedHandlerBase -= Socket_OnRemoved;
            socket.OnEnabled -= Socket_OnEnabled;
        }
        _watched.Clear();
        if (!add) return;

        _watched.AddRange(draggable.AlternateParents.Append(OriginalParent).OfType<Socket>().Distinct());
        foreach (Socket socket in _watched) socket.onRemovedHandlerBase += Socket_OnRemoved;
        (OriginalParent as Socket)?.OnEnabled += Socket_OnEnabled;
    }

    private IEnumerator IE_TryLater()
    {
        yield return Wait.Seconds(draggable.respawnInterval);
        TryToRespawn();
    }

    private IEnumerator IE_TryOnceItStaysFree()
    {
        yield return Wait.NextFrame; // if a new hat replaces the old one, it comes just after that has gone
        RespawnInOriginalSocket();
    }

    private void TryToRespawn()
    {
        if (draggable == null) return;
        Debug.Log($"{GetType().Name}## Try to respawn: {draggable.Name}");
        Debug.LogFramework($"Try to respawn {draggable.Name}");

        draggable.IsRespawning = true;
        ToggleRespawnListeners(false); // first, or leaving its socket would start a second attempt inside this one
        if (draggable.GetComponent<DraggableSocketHandler>() is { InSocket: true } handler)
            handler.DiscardFromCurrentSocket(drop: false);
        CancelDelayedAttempt();

        bool isBack = OriginalParent switch
        {
            IHoldGameObject home => TryToRespawnIn(home) || TryToRespawnInAlternateParents(),
            null => TryToRespawnInAlternateParents(),
            _ => false,
        };
        if (isBack) return;

        string waiting =
            $"Can't respawn in original or in respawn parents so we need to wait until a socket is free {draggable.Name}";
        Debug.LogFramework(waiting);
        Debug.Log(waiting);
        ToggleRespawnListeners(true);
    }

    private bool TryToRespawnIn(IHoldGameObject home)
    {
        if (home.IsHoldingMe(Item))
        {
            DispatchOnRespawnInCurrentParent();
            return true;
        }
        if (!HasRoom(home)) return false;
        draggable.ReturnTo(home);
        DispatchOnRespawnInOriginalParent();
        return true;
    }

    private bool TryToRespawnInAlternateParents()
    {
        if (FindFreeAlternate() is not { } holder) return false;
        draggable.ReturnTo(holder);
        DispatchOnRespawnInAlternateParent();
        return true;
    }

    private IHoldGameObject? FindFreeAlternate() =>
        draggable.AlternateParents.Select(parent => parent.GetComponent<IHoldGameObject>()).FirstOrDefault(HasRoom);

    /// <summary>
    /// Whether a holder has room for the thing. A finger may replace what is in a full socket or worn on a body, but a thing that comes
    /// back never does.
    /// </summary>
    private bool HasRoom(IHoldGameObject? holder)
    {
        if (holder is null or Socket { IsFull: true } || !holder.CanHold(Item)) return false;
        return draggable.GetComponent<Outfit>()?.WouldReplaceAnyIn((Component)holder) != true;
    }

    private void Socket_OnRemoved(SocketBase socket, SocketHandlerBase removed)
    {
        CancelDelayedAttempt();
        _delayedAttempt = managerRunner.OrNone()?.StartRoutine(IE_TryOnceItStaysFree());
    }

    private void Socket_OnEnabled(SocketBase socket) => RespawnInOriginalSocket();

    private void RespawnInOriginalSocket()
    {
        if (draggable == null) return;
        if ((OriginalParent is Socket home && HasRoom(home)) || FindFreeAlternate() is not null) TryToRespawn();
    }

    private void CancelDelayedAttempt() => managerRunner.OrNone()?.StopRoutine(_delayedAttempt);
}
