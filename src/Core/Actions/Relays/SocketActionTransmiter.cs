namespace Framework.Actions;

/// <summary>Lets one action work on whatever is put into a socket: a hot plate reddens any pan.</summary>
[Saved]
public class SocketActionTransmiter : Behaviour
{
    public Socket? socket; // its own, if left out
    public SocketTag[] tags = []; // the socket, not the thing, needs one of them; empty: always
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
        Transmit(OnSocketReceiving, thing);

    private void Socket_OnReceived(SocketBase from, SocketHandlerBase thing) => Transmit(OnSocketReceived, thing);

    private void Socket_OnRemoved(SocketBase from, SocketHandlerBase thing) => Transmit(OnSocketRemoved, thing);

    private void Transmit(FrameworkEvent wired, SocketHandlerBase thing)
    {
        if (!IsEnabled || (tags is { Length: > 0 } && socket?.HasTag(tags) != true)) return;
        if (wired.AimFirstActionAt(thing)) wired.Invoke();
    }
}
