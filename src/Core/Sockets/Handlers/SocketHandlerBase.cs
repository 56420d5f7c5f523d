using System.Diagnostics.CodeAnalysis;

namespace Framework.Core.Sockets;

/// <summary>
/// Makes a thing an item that sockets can hold. It knows which sockets the item fits and which one holds it, and raises an event for each
/// step on the way in and out.
/// </summary>
public abstract partial class SocketHandlerBase : Behaviour
{
    public SocketHandlerTagData[] tagData = []; // one entry for each kind of socket that the item fits

    // Events for content, which are saved with the item. Components listen to the C# events further down.
    public FrameworkSocketDelegate socketEnter = new(); // a finger carries the item over a socket that would take it
    public FrameworkSocketDelegate socketExit = new(); // the finger has left the socket, or the socket would not take the item any more
    public FrameworkSocketDelegate socketReceiving = new(); // a socket has taken the item, which has yet to move there
    public FrameworkSocketDelegate socketReceived = new(); // the item has come to rest in its socket
    public FrameworkSocketDelegate socketRemove = new(); // the item has left its socket
    public FrameworkEventTransform SendEnterExitTarget = new(); // like socketEnter and socketExit, with the socket's transform
    public FrameworkEventTransform SendReceiveRemoveTarget = new(); // like socketReceiving, socketReceived and socketRemove

    [Saved] private Socket? _currentSocket;

    // Questions to the listeners. The item goes into a socket, or out of it, only if none of them says no.
    public Interogation<Socket, ZoneEventData?, DraggableEventData?> shouldBeReceivedBySocket = new();
    public Interogation<Socket> shouldBeRemovedFromSocket = new();

    public delegate void SocketEventDelegate(SocketHandlerBase socketHandlerBase);

    public delegate void SocketFullEventDelegate(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public delegate void SocketDelegate(Socket socket);

    // These four tell of another item that comes into the socket which holds this one, or leaves it.
    public event SocketEventDelegate? onSocketReceivingAction;
    public event SocketEventDelegate? onSocketReceivedAction;
    public event SocketEventDelegate? onSocketRemovingAction;
    public event SocketEventDelegate? onSocketRemovedAction;

    /// <summary>A socket is about to decide whether it takes the item.</summary>
    public event SocketDelegate? onBeforeRecevingTry;

    /// <summary>A socket has taken or refused the item.</summary>
    public event SocketDelegate? onAfterRecevingTry;

    /// <summary>A socket has taken the item, which has yet to move there.</summary>
    public event SocketDelegate? onReceivingBySocket;

    /// <summary>The item has come to rest in its socket.</summary>
    public event SocketDelegate? onReceivedBySocket;

    /// <summary>The item has left its socket.</summary>
    public event SocketDelegate? onRemovedFromSocket;

    // A finger carries the item over a socket that would take it. "Stay" is raised in each frame, and "drag" when the finger moves.
    public event SocketFullEventDelegate? onOverSocketEnter;
    public event SocketFullEventDelegate? onOverSocketExit;
    public event SocketFullEventDelegate? onOverSocketStay;
    public event SocketFullEventDelegate? onOverSocketDrag;

    /// <summary>The socket that has taken the item, or null. The item may still be on its way there.</summary>
    public Socket? CurrentSocket { get => _currentSocket.OrNone(); set => _currentSocket = value; }

    [MemberNotNullWhen(true, nameof(CurrentSocket))]
    public bool InSocket => CurrentSocket != null;

    /// <summary>Takes the item out of the socket that holds it.</summary>
    /// <param name="drop">Whether the item falls down in front of the socket. If not, it stays where it is.</param>
    /// <returns>Whether the item is in no socket now. A socket may refuse to let it go.</returns>
    public abstract bool DiscardFromCurrentSocket(bool drop);

    /// <summary>Makes the item fall down in front of the furniture that a zone belongs to.</summary>
    public abstract void DropInFront(Zone? zone);

    /// <summary>Returns whether the item does its work over a socket without ever going into it, as a hair dryer does.</summary>
    public virtual bool OnlyHoverAndDontReceive(Socket socket) => false;

    /// <summary>Returns whether the item would go into a socket.</summary>
    /// <param name="zoneEventData">What the item touches. If null, it doesn't matter where the item is.</param>
    public bool ShouldBeReceivedBySocket(
        SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData) =>
        FindRefusalBy(socket, zoneEventData, draggableEventData) is null;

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

    /// <summary>Finds out why the item would not go into a socket.</summary>
    /// <returns>The first reason, or null if the item would go there.</returns>
    internal virtual Refusal? FindRefusalBy(
        SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData) =>
        shouldBeReceivedBySocket.AllTrue(AsSocket(socket), zoneEventData, draggableEventData) ? null : Refusal.Vetoed;

    /// <summary>Casts a socket for listeners. Every socket of the game is a <see cref="Socket"/>.</summary>
    protected static Socket AsSocket(SocketBase socket) => (socket as Socket)!;

    [Saved]
    public class FrameworkSocketDelegate : FrameworkEvent<Socket>;
}
