namespace Framework.Extensions;

/// <summary>A shop's dummy: it wears the kinds of garment that it is set to, and they can be pulled off it again.</summary>
[Saved]
public class CharacterMannequin : CharacterBase
{
    public OutfitDictionary outfitDictionary = []; // only the save format asks for it
    public bool acceptOutfitShirt = true;
    public bool acceptOutfitJacket = true;
    public bool acceptOutfitPants = true;
    public bool acceptOutfitBabies;
    public bool canUndress = true;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        socketData.outfit?.shouldReceiveSocketHandler += ShouldReceiveOutfit;
        socketData.outfit?.onReceivedHandlerBase += SocketDataOutfit_OnReceived;
        socketData.handRight?.shouldReceiveSocketHandler += ShouldHandReceive;
        socketData.handLeft?.shouldReceiveSocketHandler += ShouldHandReceive;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        socketData.outfit?.shouldReceiveSocketHandler -= ShouldReceiveOutfit;
        socketData.outfit?.onReceivedHandlerBase -= SocketDataOutfit_OnReceived;
        socketData.handRight?.shouldReceiveSocketHandler -= ShouldHandReceive;
        socketData.handLeft?.shouldReceiveSocketHandler -= ShouldHandReceive;
    }

    public bool ShouldReceiveOutfit(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable) =>
        !IsPerson(item) && (item.GetComponent<Outfit>() is not { } outfit
            || !outfit.IsAnyOf(!acceptOutfitShirt, !acceptOutfitJacket, !acceptOutfitPants, !acceptOutfitBabies));

    public bool ShouldHandReceive(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable) => !IsPerson(item);

    public void SocketDataOutfit_OnReceived(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<Outfit>()?.Owner?.draggableCollider.IsEnabled = canUndress;

    private static bool IsPerson(SocketHandlerBase item) => item.GetComponent<CharacterController>() is not null;

    [Saved]
    public class OutfitDictionary : SerializableDictionary<Outfit, Vector4>;
}
