namespace Framework.Extensions;

// What a person wears besides clothes for the body: hats, glasses, scarves, shoes and gloves.
public sealed partial class CharacterController
{
    // Masks, scarves and wigs cover much of the person. So a tap on one of them counts as a tap on the person, too.
    private Socket?[] CoveringSockets => [socketData.face, socketData.neck, socketData.wig];

    protected override void SocketReceived(SocketBase socket, SocketHandlerBase item)
    {
        base.SocketReceived(socket, item);
        if (CoveringSockets.Contains(socket)) ShareTaps(item);
        PutOnOther(socket, item);
    }

    protected override void SocketRemoved(SocketBase socket, SocketHandlerBase item)
    {
        base.SocketRemoved(socket, item);
        StopSharingTaps(item);
        bool isWorn = socket != socketData.mouth;
        if (isWorn) item.TossAside(this); // does nothing if a finger has taken the item
    }

    /// <summary>If the item is one of a pair of shoes or gloves, puts the other one on too.</summary>
    private void PutOnOther(SocketBase socket, SocketHandlerBase item) => WornPairs.Complete(item, OppositeOf(socket));

    /// <returns>The other foot or the other hand, or null for any other socket.</returns>
    private Socket? OppositeOf(SocketBase socket)
    {
        if (socket == socketData.shoeRight) return socketData.shoeLeft;
        if (socket == socketData.shoeLeft) return socketData.shoeRight;
        if (socket == socketData.gloveRight) return socketData.gloveLeft;
        return socket == socketData.gloveLeft ? socketData.gloveRight : null;
    }

    private void ShareTaps(SocketHandlerBase item)
    {
        StopSharingTaps(item); // the same arrival may be reported twice
        item.OrNone()?.GetComponent<Draggable>()?.onPointerTap += Worn_OnTap;
    }

    private void StopSharingTaps(SocketHandlerBase item) => item.OrNone()?.GetComponent<Draggable>()?.onPointerTap -= Worn_OnTap;

    private void StopSharingTaps()
    {
        foreach (SocketHandlerBase item in CoveringSockets.SelectMany(socket => socket.OrNone()?.Elements ?? [])) StopSharingTaps(item);
    }

    private void Worn_OnTap(UpInputData inputData) => _draggable.OrNone()?.pointerTap?.Invoke();
}
