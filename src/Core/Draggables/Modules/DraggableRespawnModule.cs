using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds a holder in which a thing comes back that was thrown away, eaten or broken.</summary>
public abstract class DraggableRespawnModuleBase : DraggableModuleBase
{
    // Each return raises one of the next three events.

    /// <summary>The thing has come back, and has never left its first holder.</summary>
    public event Action? OnRespawnInCurrentParent;

    /// <summary>The thing has come back into its first holder.</summary>
    public event Action? OnRespawnInOriginalParent;

    /// <summary>The thing has come back into another holder, because its first one was away or full.</summary>
    public event Action? OnRespawnInAlternateParent;

    /// <summary>Brings the thing back after its interval.</summary>
    /// <param name="force">Whether it comes back at once instead.</param>
    public abstract void StartRespawnProcess(bool force);

    /// <summary>Ends the return of the thing: either it is back, or it goes away once more.</summary>
    public abstract void StopRespawnProcess();

    /// <summary>Begins or stops to wait until one of the sockets that may take the thing back has room.</summary>
    public abstract void ToggleRespawnListeners(bool add);

    public void DispatchOnRespawnInCurrentParent() => OnRespawnInCurrentParent?.Invoke();

    public void DispatchOnRespawnInOriginalParent() => OnRespawnInOriginalParent?.Invoke();

    public void DispatchOnRespawnInAlternateParent() => OnRespawnInAlternateParent?.Invoke();
}

/// <summary>
/// Tries the holder in which a thing was first placed, and then the alternate ones in order. If none has room, this waits for a free
/// socket. Other steps of a return are in <c>Draggable.Respawn</c>, which also calls <see cref="StopRespawnProcess"/> at the end.
/// </summary>
public class DraggableRespawnModule : DraggableRespawnModuleBase
{
    private readonly List<Socket> _watched = []; // the sockets that may take the thing back, while this waits for one of them to have room
    private Routine? _delayedAttempt; // waits until the thing's interval is over, or until a socket stays free for a frame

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
        StopWatchingSockets();
    }

    public override void ToggleRespawnListeners(bool add)
    {
        StopWatchingSockets();
        if (add) WatchSockets();
    }

    private void WatchSockets()
    {
        _watched.AddRange(draggable.AlternateParents.Append(OriginalParent).OfType<Socket>().Distinct());
        foreach (Socket socket in _watched) socket.onRemovedHandlerBase += Socket_OnRemoved;
        (OriginalParent as Socket)?.OnEnabled += Socket_OnEnabled;
    }

    private void StopWatchingSockets()
    {
        foreach (Socket socket in _watched)
        {
            socket.onRemovedHandlerBase -= Socket_OnRemoved;
            socket.OnEnabled -= Socket_OnEnabled; // only the first holder has this handler
        }
        _watched.Clear();
    }

    private IEnumerator IE_TryLater()
    {
        yield return Wait.Seconds(draggable.respawnInterval);
        TryToRespawn();
    }

    private IEnumerator IE_TryOnceItStaysFree()
    {
        yield return Wait.NextFrame; // when one hat replaces another, the socket is free only for a moment
        TryAgainIfThereIsRoom();
    }

    private void TryToRespawn()
    {
        if (draggable == null) return;
        Debug.Log($"{GetType().Name}## Try to respawn: {draggable.Name}");
        Debug.LogFramework($"Try to respawn {draggable.Name}");

        draggable.IsRespawning = true; // until StopRespawnProcess
        StopWatchingSockets(); // first, or the thing would start a second attempt inside this one when it leaves its socket
        if (draggable.GetComponent<DraggableSocketHandler>() is { InSocket: true } handler)
            handler.DiscardFromCurrentSocket(drop: false);
        CancelDelayedAttempt(); // if this is that attempt, it goes on to its end nevertheless

        bool isBack = TryToRespawnAnywhere();
        if (isBack) return;
        string message = $"Can't respawn in original or in respawn parents so we need to wait until a socket is free {draggable.Name}";
        Debug.LogFramework(message);
        Debug.Log(message);
        WatchSockets();
    }

    /// <summary>
    /// Tries the first holder, and then the alternate ones. The alternate ones only stand in for a first holder that is away or full. So if
    /// content has given the thing a home that can't hold anything, the thing doesn't come back.
    /// </summary>
    /// <returns>Whether the thing is back.</returns>
    private bool TryToRespawnAnywhere()
    {
        Component? home = OriginalParent;
        if (home is not null and not IHoldGameObject) return false;
        return (home is IHoldGameObject holder && TryToRespawnIn(holder)) || TryToRespawnInAlternateParents();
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

    private void Socket_OnEnabled(SocketBase socket) => TryAgainIfThereIsRoom();

    private void TryAgainIfThereIsRoom()
    {
        if (draggable == null) return;
        bool hasHomeRoom = OriginalParent is Socket home && HasRoom(home);
        if (hasHomeRoom || FindFreeAlternate() is not null) TryToRespawn();
    }

    private void CancelDelayedAttempt() => managerRunner.OrNone()?.StopRoutine(_delayedAttempt);
}
