namespace Framework.Extensions;

// Hats, glasses, scarves, shoes and gloves of a person.
public sealed partial class CharacterController
{
    // What is worn here covers much of the person. So a tap on it counts as a tap on the person, too.
    private Socket?[] CoveringSockets => [socketData.face, socketData.neck, socketData.wig];

    protected override void SocketReceived(SocketBase socket, SocketHandlerBase item)
    {
        base.SocketReceived(socket, item);
        if (CoveringSockets.Contains(socket)) ShareTaps(item);
        PutOnBoth(socket, item);
    }

    protected override void SocketRemoved(SocketBase socket, SocketHandlerBase item)
    {
        base.SocketRemoved(socket, item);
        StopSharingTaps(item);
        if (socket != socketData.mouth) item.TossAside(this);
    }

    /// <summary>If the item is one of a pair of shoes or gloves, puts the other one on too.</summary>
    private void PutOnBoth(SocketBase socket, SocketHandlerBase item)
    {
        if (socket == socketData.shoeRight) PairOfShoes.Complete(item, socketData.shoeLeft);
        if (socket == socketData.shoeLeft) PairOfShoes.Complete(item, socketData.shoeRight);
        if (socket == socketData.gloveRight) PairOfShoes.Complete(item, socketData.gloveLeft);
        if (socket == socketData.gloveLeft) PairOfShoes.Complete(item, socketData.gloveRight);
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
