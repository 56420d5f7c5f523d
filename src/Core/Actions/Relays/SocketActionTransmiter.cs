namespace Framework.Actions;

/// <summary>
/// Lets an action work on whatever is put into a socket, such as a hot plate that heats any pan. Content wires the action to one of the
/// events. Before the event is raised, the thing becomes the target of the action.
/// </summary>
[Saved]
public class SocketActionTransmiter : Behaviour
{
    public Socket? socket; // if left out, the one on the same object
    public SocketTag[] tags = []; // the socket, not the thing, must have one of these; if empty, any socket will do
    public FrameworkEvent OnSocketReceiving = new();
    public FrameworkEvent OnSocketReceived = new();
    public FrameworkEvent OnSocketRemoved = new();

    protected override void Start()
    {
        if (socket == null) socket = GetComponent<Socket>();
        if (socket == null) Log.Error($"{GetType().Name} required socket missing from {Name}", this);
        socket?.onReceivingHandlerBase += Socket_OnReceiving;
        socket?.onReceivedHandlerBase += Socket_OnReceived;
        socket?.onRemovedHandlerBase += Socket_OnRemoved;
    }

    protected override void WhenDestroyed()
    {
        socket?.onReceivingHandlerBase -= Socket_OnReceiving;
        socket?.onReceivedHandlerBase -= Socket_OnReceived;
        socket?.onRemovedHandlerBase -= Socket_OnRemoved;
    }

    private void Socket_OnReceiving(SocketBase from, SocketHandlerBase thing, ReceiveData data) =>
        RaiseFor(thing, OnSocketReceiving);

    private void Socket_OnReceived(SocketBase from, SocketHandlerBase thing) => RaiseFor(thing, OnSocketReceived);

    private void Socket_OnRemoved(SocketBase from, SocketHandlerBase thing) => RaiseFor(thing, OnSocketRemoved);

    private void RaiseFor(SocketHandlerBase thing, FrameworkEvent wiredEvent)
    {
        bool hasTag = tags is not { Length: > 0 } || socket?.HasTag(tags) == true;
        if (!IsEnabled || !hasTag) return;
        bool hasAction = wiredEvent.TryToAimFirstActionAt(thing);
        if (hasAction) wiredEvent.Invoke();
    }
}
