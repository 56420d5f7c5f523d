namespace Framework.Core.Sockets;

/// <summary>Hides whatever is in a socket above a height, so that nobody's hat sticks out of the roof above them.</summary>
[Saved]
public class SocketTop : Behaviour
{
    public float height; // in units, measured from the socket

    protected override void WhenEnabled() => GetComponent<SortingGroup>()?.ClipTop = height;

    protected override void WhenDisabled() => GetComponent<SortingGroup>()?.ClipTop = null;
}
