namespace Framework.Custom;

/// <summary>On a vessel's place: it stands with its mouth, and not with its handle, in the middle.</summary>
[Saved]
public class SocketLiquidItemOffset : Prop
{
    private Socket? liquidItemSocket;

    protected override void Start()
    {
        liquidItemSocket = GetComponent<Socket>();
        WhenReceived(liquidItemSocket, Align);
        foreach (SocketHandlerBase authored in liquidItemSocket?.Elements ?? []) Align(authored);
    }

    private void Align(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is { } vessel && item.GetComponentBelow<Socket>(includeInactive: true) is { } mouth)
            vessel.Transform.X += Transform.X - mouth.Transform.X;
    }
}
