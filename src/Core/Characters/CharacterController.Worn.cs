namespace Framework.Extensions;

// Glasses, a scarf or a wig cover much of a person: a tap on them is a tap on their wearer too.
public sealed partial class CharacterController
{
    private Socket?[] CoveringSockets => [socketData.face, socketData.neck, socketData.wig];

    protected override void SocketReceived(SocketBase socket, SocketHandlerBase item)
    {
        base.SocketReceived(socket, item);
        if (CoveringSockets.Contains(socket)) ShareTaps(item, true);
        PutOnBoth(socket, item);
    }

    protected override void SocketRemoved(SocketBase socket, SocketHandlerBase item)
    {
        base.SocketRemoved(socket, item);
        ShareTaps(item, false);
        if (socket != socketData.mouth) item.TossAside(this);
    }

    private void PutOnBoth(SocketBase socket, SocketHandlerBase item)
    {
        if (socket == socketData.shoeRight) PairOfShoes.Complete(item, socketData.shoeLeft);
        if (socket == socketData.shoeLeft) PairOfShoes.Complete(item, socketData.shoeRight);
        if (socket == socketData.gloveRight) PairOfShoes.Complete(item, socketData.gloveLeft);
        if (socket == socketData.gloveLeft) PairOfShoes.Complete(item, socketData.gloveRight);
    }

    private void StopSharingTaps()
    {
        foreach (SocketHandlerBase item in CoveringSockets.SelectMany(socket => socket.OrNone()?.Elements ?? []))
            ShareTaps(item, share: false);
    }

    private void ShareTaps(SocketHandlerBase item, bool share)
    {
        if (item.OrNone()?.GetComponent<Draggable>() is not { } worn) return;
        worn.onPointerTap -= Worn_OnTap; // an arrival can be reported twice
        if (share) worn.onPointerTap += Worn_OnTap;
    }

    private void Worn_OnTap(UpInputData inputData) => _draggable.OrNone()?.pointerTap?.Invoke();
}
