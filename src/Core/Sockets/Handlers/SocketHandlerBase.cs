using System.Diagnostics.CodeAnalysis;

namespace Framework.Core.Sockets;

/// <summary>An item's side of sockets: which ones it fits, which one holds it, and every step as an event.</summary>
public abstract partial class SocketHandlerBase : Behaviour
{
    public SocketHandlerTagData[] tagData = [];
    public FrameworkSocketDelegate socketEnter = new();
    public FrameworkSocketDelegate socketExit = new();
    public FrameworkSocketDelegate socketReceiving = new();
    public FrameworkSocketDelegate socketReceived = new();
    public FrameworkSocketDelegate socketRemove = new();
    public FrameworkEventTransform SendEnterExitTarget = new();
    public FrameworkEventTransform SendReceiveRemoveTarget = new();
    [Saved] private Socket? _currentSocket;

    public Interogation<Socket, ZoneEventData?, DraggableEventData?> shouldBeReceivedBySocket = new();
    public Interogation<Socket> shouldBeRemovedFromSocket = new();

    public delegate void SocketEventDelegate(SocketHandlerBase socketHandlerBase);

    public delegate void SocketFullEventDelegate(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public delegate void SocketDelegate(Socket socket);

    /// <summary>Another item comes into its socket, or leaves it.</summary>
    public event SocketEventDelegate? onSocketReceivingAction;
    public event SocketEventDelegate? onSocketReceivedAction;
    public event SocketEventDelegate? onSocketRemovingAction;
    public event SocketEventDelegate? onSocketRemovedAction;

    public event SocketDelegate? onBeforeRecevingTry;
    public event SocketDelegate? onAfterRecevingTry;

    public event SocketDelegate? onReceivingBySocket;
    public event SocketDelegate? onReceivedBySocket;
    public event SocketDelegate? onRemovedFromSocket;

    public event SocketFullEventDelegate? onOverSocketEnter;
    public event SocketFullEventDelegate? onOverSocketExit;
    public event SocketFullEventDelegate? onOverSocketStay;
    public event SocketFullEventDelegate? onOverSocketDrag;

    public Socket? CurrentSocket { get => _currentSocket.OrNone(); set => _currentSocket = value; }

    [MemberNotNullWhen(true, nameof(CurrentSocket))]
    public bool InSocket => CurrentSocket != null;

    /// <returns>False if the socket won't let it go.</returns>
    public abstract bool DiscardFromCurrentSocket(bool drop);

    public abstract void DropInFront(Zone? zone);

    public virtual bool OnlyHoverAndDontReceive(Socket socket) => false;

    public bool ShouldBeReceivedBySocket(
        SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData) =>
        WhyNotInto(socket, zoneEventData, draggableEventData) is null;

    public virtual bool ShouldBeRemovedFromSocket(Socket socket) => shouldBeRemovedFromSocket.AllTrue(socket);

    public void OnBeforeRecevingTry(Socket socket) => onBeforeRecevingTry?.Invoke(socket);

    public void OnAfterRecevingTry(Socket socket) => onAfterRecevingTry?.Invoke(socket);

    public virtual void ReceivingBySocket(SocketBase socket, ZoneEventData? zoneEventData, ReceiveData? receiveData)
    {
        CurrentSocket = AsSocket(socket);
        SendReceiveRemoveTarget?.Invoke(socket.Transform);
        onReceivingBySocket?.Invoke(AsSocket(socket));
        socketReceiving?.Invoke(AsSocket(socket));
    }

    public virtual void ReceivedBySocket(SocketBase socket, ZoneEventData? zoneEventData, ReceiveData? receiveData)
    {
        SendReceiveRemoveTarget?.Invoke(socket.Transform);
        onReceivedBySocket?.Invoke(AsSocket(socket));
        socketReceived?.Invoke(AsSocket(socket));
    }

    public virtual void RemovingFromSocket(Socket socket) { }

    public virtual void RemovedFromSocket(SocketBase socket, bool setNullParent)
    {
        SendReceiveRemoveTarget?.Invoke(socket.Transform);
        onRemovedFromSocket?.Invoke(AsSocket(socket));
        socketRemove?.Invoke(AsSocket(socket));
        CurrentSocket = null;
    }

    public virtual void SocketReceivingAction(SocketHandlerBase other) => onSocketReceivingAction?.Invoke(other);

    public virtual void SocketReceivedAction(SocketHandlerBase other) => onSocketReceivedAction?.Invoke(other);

    public virtual void SocketRemovingAction(SocketHandlerBase other) => onSocketRemovingAction?.Invoke(other);

    public virtual void SocketRemovedAction(SocketHandlerBase other) => onSocketRemovedAction?.Invoke(other);

    public virtual void OnOverSocketEnter(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        SendEnterExitTarget?.Invoke(socket.Transform);
        onOverSocketEnter?.Invoke(socket, zoneEventData, draggableEventData);
        socketEnter?.Invoke(AsSocket(socket));
    }

    public virtual void OnOverSocketExit(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        SendEnterExitTarget?.Invoke(socket.Transform);
        onOverSocketExit?.Invoke(socket, zoneEventData, draggableEventData);
        socketExit?.Invoke(AsSocket(socket));
    }

    public virtual void OnOverSocketStay(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        onOverSocketStay?.Invoke(socket, zoneEventData, draggableEventData);

    public virtual void OnOverSocketDrag(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        onOverSocketDrag?.Invoke(socket, zoneEventData, draggableEventData);

    internal virtual Refusal? WhyNotInto(
        SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData) =>
        shouldBeReceivedBySocket.AllTrue(AsSocket(socket), zoneEventData, draggableEventData) ? null : Refusal.Vetoed;

    /// <summary>Every socket of the game is a <see cref="Socket"/>; one of another kind would be none to listeners.</summary>
    protected static Socket AsSocket(SocketBase socket) => (socket as Socket)!;

    [Saved]
    public class FrameworkSocketDelegate : FrameworkEvent<Socket>;
}
