using System.Diagnostics.CodeAnalysis;

namespace Framework.Core.Sockets;

/// <summary>
/// Makes a thing an item that sockets can hold. It knows which sockets the item fits and which one holds it, and raises events for each
/// step on the way in and out.
/// </summary>
public abstract partial class SocketHandlerBase : Behaviour
{
    // The socket calls a method for each step of its item, and the method raises the events of that step:
    //
    //   step                                                  method               C# event             event for content
    //   a finger holds the item over a socket that has room   OnOverSocketEnter    onOverSocketEnter    socketEnter
    //   the item has left, or the socket has no room now      OnOverSocketExit     onOverSocketExit     socketExit
    //   a socket is about to decide whether it takes the item OnBeforeRecevingTry  onBeforeRecevingTry
    //   the socket has taken the item, which has yet to move  ReceivingBySocket    onReceivingBySocket  socketReceiving
    //   the socket has taken or refused the item              OnAfterRecevingTry   onAfterRecevingTry
    //   the item has come to rest in the socket               ReceivedBySocket     onReceivedBySocket   socketReceived
    //   the item has left the socket                          RemovedFromSocket    onRemovedFromSocket  socketRemove
    //
    // An item that doesn't glide into the socket comes to rest there before onAfterRecevingTry. From onReceivingBySocket until all
    // listeners have heard that the item has left, CurrentSocket is the socket.

    public SocketHandlerTagData[] tagData = []; // one entry for each kind of socket that the item fits

    // Events for content, which are saved with the item. The last two pass the socket's transform.
    public FrameworkSocketDelegate socketEnter = new();
    public FrameworkSocketDelegate socketExit = new();
    public FrameworkSocketDelegate socketReceiving = new();
    public FrameworkSocketDelegate socketReceived = new();
    public FrameworkSocketDelegate socketRemove = new();
    public FrameworkEventTransform SendEnterExitTarget = new(); // raised before socketEnter and socketExit
    public FrameworkEventTransform SendReceiveRemoveTarget = new(); // raised before socketReceiving, socketReceived and socketRemove

    [Saved] private Socket? _currentSocket;

    // Questions to the listeners. The item goes into a socket, or out of it, only if none of them says no.
    public Interogation<Socket, ZoneEventData?, DraggableEventData?> shouldBeReceivedBySocket = new();
    public Interogation<Socket> shouldBeRemovedFromSocket = new();

    public delegate void SocketEventDelegate(SocketHandlerBase socketHandlerBase);

    public delegate void SocketFullEventDelegate(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public delegate void SocketDelegate(Socket socket);

    // These four tell of another item, which comes into the socket that holds this one, or leaves it.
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

    /// <summary>Called before the item leaves a socket, towards which it may still be gliding.</summary>
    public virtual void RemovingFromSocket(Socket socket) { }

    /// <param name="setNullParent">Whether a subclass makes the item a root of its scene. If not, the item keeps its parent.</param>
    public virtual void RemovedFromSocket(SocketBase socket, bool setNullParent)
    {
        SendReceiveRemoveTarget?.Invoke(socket.Transform);
        onRemovedFromSocket?.Invoke(AsSocket(socket));
        socketRemove?.Invoke(AsSocket(socket));
        CurrentSocket = null;
    }

    // The socket calls these four when another item comes into it or leaves it.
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
    protected static Socket AsSocket(SocketBase socket) => (Socket)socket;

    [Saved]
    public class FrameworkSocketDelegate : FrameworkEvent<Socket>;
}
