namespace Framework.Core.Sockets;

/// <summary>Whatever is in this place ends at its bottom: nobody's feet stick out below the basket that they hide in.</summary>
[Saved]
public class SocketBottom : Behaviour
{
    public float height; // of the bottom, in units from here

    protected override void WhenEnabled() => GetComponent<SortingGroup>()?.ShowsAbove = height;

    protected override void WhenDisabled() => GetComponent<SortingGroup>()?.ShowsAbove = null;
}
