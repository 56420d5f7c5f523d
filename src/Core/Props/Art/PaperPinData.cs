namespace Framework.Custom;

/// <summary>A photo on a board, and the pin that holds it there.</summary>
[Saved] // a load fills in the fields, and doesn't call the constructor
public class PaperPinData(SocketHandlerBase socketHandlerBase, GameObject pin)
{
    public GameObject pin = pin;
    public SocketHandlerBase socketHandlerBase = socketHandlerBase; // the photo
}
