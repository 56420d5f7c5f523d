namespace Framework.Core.Sockets;

/// <summary>Whatever is in this place ends at its top: nobody's hat sticks out of the roof above them.</summary>
[Saved]
public class SocketTop : Behaviour
{
    public float height; // of the top, in units from here

    protected override void WhenEnabled() => GetComponent<SortingGroup>()?.ShowsBelow = height;

    protected override void WhenDisabled() => GetComponent<SortingGroup>()?.ShowsBelow = null;
}
