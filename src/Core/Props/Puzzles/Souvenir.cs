namespace Framework.Extensions;

/// <summary>
/// Lets a child keep a thing in another place, though a puzzle at home needs it. When the other place is loaded with the thing in it, a
/// copy takes the place of the thing, which goes back home.
/// </summary>
[Saved]
public class Souvenir : Prop
{
    private Draggable Thing => GetRequiredComponent<Draggable>();

    /// <summary>Whether this is such a copy. Only copies don't come back once they are gone.</summary>
    private bool IsCopy => Thing.destroyForever;

    protected override void Start() => WhenLoaded(() =>
    {
        if (!IsCopy && !Thing.IsOriginallyFromThisRoom) LeaveCopyAndGoHome();
    });

    /// <summary>Removes a copy for good, as the child can always fetch another one. The thing itself stays.</summary>
    public void Vanish()
    {
        if (IsCopy) Thing.DestroyMe();
    }

    private void LeaveCopyAndGoHome()
    {
        SocketHandlerBase item = GetRequiredComponent<SocketHandlerBase>();
        Socket? holder = item.CurrentSocket;
        Transform? parent = Transform.Parent;

        // What the thing carries, such as a hat, stays with the child. So it is taken off before the thing is copied.
        SocketHandlerBase[][] carried = [.. SocketsOn(Thing).Select(socket => socket.Elements.ToArray())];
        foreach (SocketHandlerBase[] load in carried)
        {
            foreach (SocketHandlerBase each in load) TakeOut(each);
        }
        TakeOut(item);

        Draggable copy = Clone(Thing, parent, keepWorld: true);
        copy.Name = Name;
        copy.destroyForever = true;
        Thing.DestroyMe(); // it comes back at home

        holder?.TryToReceiveQuietly(copy.GetRequiredComponent<SocketHandlerBase>());
        foreach ((Socket socket, SocketHandlerBase[] load) in SocketsOn(copy).Zip(carried))
        {
            foreach (SocketHandlerBase each in load) socket.TryToReceiveQuietly(each);
        }
    }

    private static void TakeOut(SocketHandlerBase item)
    {
        item.DiscardFromCurrentSocket(drop: false);
        item.SetNullParent();
    }

    /// <summary>Lists the thing's own sockets, without those of other things that it carries.</summary>
    private static IEnumerable<Socket> SocketsOn(Draggable thing) =>
        thing.GetComponentsBelow<Socket>().Where(socket => socket.GetComponentAbove<Draggable>() == thing);
}
