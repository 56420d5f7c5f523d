namespace Framework.UI;

/// <summary>The gift that waits in the corner after the child has put it off.</summary>
public class MenuCollectLater : BaseMenuItem
{
    public bool WasShown { get; private set; }
}
