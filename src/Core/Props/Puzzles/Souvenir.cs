namespace Framework.Extensions;

/// <summary>
/// A thing that a riddle asks for, and that a child may keep: carried off to another place, it goes home, and leaves one like it there.
/// </summary>
[Saved]
public class Souvenir : Prop
{
    private Draggable Thing => GetRequiredComponent<Draggable>();

    private bool IsKept => Thing.destroyForever;

    protected override void Start() => WhenLoaded(() =>
    {
        if (!IsKept && !Thing.IsOriginallyFromThisRoom) GoHome();
    });

    /// <summary>Once kept, it goes for good: there is always another one.</summary>
    public void Vanish()
    {
        if (IsKept) Thing.DestroyMe();
    }

    private void GoHome()
    {
        SocketHandlerBase itself = GetRequiredComponent<SocketHandlerBase>();
        Socket? holder = itself.CurrentSocket;
        Transform? parent = Transform.Parent;
        SocketHandlerBase[][] worn = [.. PlacesOn(Thing).Select(place => place.Elements.ToArray())];

        // It is copied as it lies free, and bare: what it wears stays with the child.
        foreach (SocketHandlerBase each in worn.SelectMany(each => each).Append(itself))
        {
            each.DiscardFromCurrentSocket(drop: false);
            each.SetNullParent();
        }
        Draggable kept = Clone(Thing, parent, keepWorld: true);
        kept.Name = Name;
        kept.destroyForever = true;
        Thing.DestroyMe();

        holder?.TryToReceiveQuietly(kept.GetRequiredComponent<SocketHandlerBase>());
        foreach ((Socket place, SocketHandlerBase[] things) in PlacesOn(kept).Zip(worn))
            Array.ForEach(things, each => place.TryToReceiveQuietly(each));
    }

    private static IEnumerable<Socket> PlacesOn(Draggable thing) =>
        thing.GetComponentsBelow<Socket>().Where(place => place.GetComponentAbove<Draggable>() == thing);
}
