namespace Framework.Custom;

/// <summary>A pin, and the photo that it holds.</summary>
[Saved]
public class PaperPinData(SocketHandlerBase socketHandlerBase, GameObject pin)
{
    public GameObject pin = pin;
    public SocketHandlerBase socketHandlerBase = socketHandlerBase;
}
