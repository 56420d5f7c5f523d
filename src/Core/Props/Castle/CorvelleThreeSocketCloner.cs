using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A stand, such as one for a saddle. It gives a <see cref="DraggablePreview"/> to the thing that is put on it, and takes that away when
/// the thing leaves.
/// </summary>
public class CorvelleThreeSocketCloner : Prop
{
    public Socket Socket_1 = null!; // the stand, which has room for one thing
    public Socket? Socket_2; // nothing reads this

    private DraggablePreview? _preview; // the one that was given last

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
