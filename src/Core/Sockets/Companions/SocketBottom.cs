namespace Framework.Core.Sockets;

/// <summary>Hides whatever is in a socket below a height, so that nobody's feet stick out below the basket that they sit in.</summary>
[Saved]
public class SocketBottom : Behaviour
{
    public float height; // in units, measured from the socket

    protected override void WhenEnabled() => GetComponent<SortingGroup>()?.ClipBottom = height;

    protected override void WhenDisabled() => GetComponent<SortingGroup>()?.ClipBottom = null;
}
