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
        Socket? holder = GetComponent<SocketHandlerBase>()?.CurrentSocket;
        GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false); // it is copied as it lies free, and not as it is worn
        SocketHandlerBase[][] worn = [.. PlacesOn(Thing).Select(place => place.Elements.ToArray())]; // this stays with the child
        foreach (SocketHandlerBase each in worn.SelectMany(each => each))
        {
            each.DiscardFromCurrentSocket(drop: false);
            each.SetNullParent();
        }

        Draggable kept = Clone(Thing, Transform.Parent, keepWorld: true);
        (kept.Name, kept.destroyForever) = (Name, true);
        holder?.TryToReceiveQuietly(kept.GetRequiredComponent<SocketHandlerBase>());
        foreach ((Socket place, SocketHandlerBase[] things) in PlacesOn(kept).Zip(worn))
            Array.ForEach(things, each => place.TryToReceiveQuietly(each));
        this.SetNullParent(); // or whoever wears it would be copied with it
        Thing.DestroyMe();
    }

    private static IEnumerable<Socket> PlacesOn(Draggable thing) =>
        thing.GetComponentsBelow<Socket>().Where(place => place.GetComponentAbove<Draggable>() == thing);
}
