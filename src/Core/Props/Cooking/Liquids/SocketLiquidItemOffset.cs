namespace Framework.Custom;

/// <summary>
/// Beside a socket that takes vessels: moves each vessel so that its mouth is in the middle of the socket, even if it has a handle.
/// </summary>
[Saved]
public class SocketLiquidItemOffset : Prop
{
    private Socket? liquidItemSocket;

    protected override void Start()
    {
        liquidItemSocket = GetComponent<Socket>();
        WhenReceived(liquidItemSocket, Align);
        foreach (SocketHandlerBase item in liquidItemSocket?.Elements ?? []) Align(item);
    }

    private void Align(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is { } vessel && item.GetComponentBelow<Socket>(includeInactive: true) is { } mouth)
            vessel.Transform.X += Transform.X - mouth.Transform.X;
    }
}
