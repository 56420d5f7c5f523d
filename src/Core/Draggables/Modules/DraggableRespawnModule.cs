using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds a holder for a thing that was destroyed, and says which kind it was.</summary>
public abstract class DraggableRespawnModuleBase : DraggableModuleBase
{
    public event Action? OnRespawnInCurrentParent;
    public event Action? OnRespawnInOriginalParent;
    public event Action? OnRespawnInAlternateParent;

    /// <param name="force">At once, without the thing's interval.</param>
    public abstract void StartRespawnProcess(bool force);

    public abstract void StopRespawnProcess();

    /// <summary>Begins or ends the wait for room in one of its sockets.</summary>
    public abstract void ToggleRespawnListeners(bool add);

    public void DispatchOnRespawnInCurrentParent() => OnRespawnInCurrentParent?.Invoke();

    public void DispatchOnRespawnInOriginalParent() => OnRespawnInOriginalParent?.Invoke();

    public void DispatchOnRespawnInAlternateParent() => OnRespawnInAlternateParent?.Invoke();
}

/// <summary>Tries the first holder, then the alternates in order, and waits for a free socket if all are taken.</summary>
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

    // A new hat takes the old one's place just after that has gone.
    private IEnumerator IE_TryOnceItStaysFree()
    {
        yield return Wait.NextFrame;
        RespawnInOriginalSocket();
    }

    private void TryToRespawn()
    {
        if (draggable == null) return;
        Debug.Log($"{GetType().Name}## Try to respawn: {draggable.Name}");
        Debug.LogFramework($"Try to respawn {draggable.Name}");

        draggable.IsRespawning = true;
        ToggleRespawnListeners(false); // or leaving its socket would start a second attempt inside this one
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

    /// <summary>What returns pushes nothing out, not even where a finger may.</summary>
    private bool HasRoom(IHoldGameObject? holder) => holder is not Socket { IsFull: true } && holder?.CanHold(Item) == true
        && draggable.GetComponent<Outfit>()?.WouldReplaceAnyIn((Component)holder) != true;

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
