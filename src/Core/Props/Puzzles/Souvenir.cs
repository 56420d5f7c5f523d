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

        Draggable kept = Clone(Thing, Transform.Parent, keepWorld: true);
        (kept.Name, kept.destroyForever) = (Name, true);
        holder?.TryToReceiveQuietly(kept.GetRequiredComponent<SocketHandlerBase>());
        Thing.DestroyMe();
    }
}
