using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A stand, such as one for a saddle, that gives the thing on it a <see cref="DraggablePreview"/>. The preview shows how the thing would
/// look in a socket that it is held over. A thing that comes to rest anywhere else loses it.
/// </summary>
public class CorvelleThreeSocketCloner : Prop
{
    public Socket Socket_1 = null!; // the stand, which has room for one thing
    public Socket? Socket_2; // not used

    private DraggablePreview? _preview;

    protected override void Start()
    {
        WhenReceived(Socket_1, AddPreview);
        WhenRemoved(Socket_1, RemovePreview);
    }

    private void AddPreview(SocketHandlerBase item)
    {
        bool hasOwnPreview = item.GetComponent<DraggablePreview>() is not null; // as hats do, and must keep it
        if (hasOwnPreview) return;
        _preview = item.GameObject.AddComponent<DraggablePreview>();
        _preview.HideFlags = NEVER_SAVE;
    }

    private void RemovePreview(SocketHandlerBase item)
    {
        if (_preview.OrNone()?.GameObject == item.GameObject) Destroy(_preview);
    }
}
