namespace Framework.Extensions;

/// <summary>A mannequin in a shop. It wears the kinds of garment that it is set to. The child can dress and undress it.</summary>
[Saved]
public class CharacterMannequin : CharacterBase
{
    public OutfitDictionary outfitDictionary = []; // only the save format asks for it
    public bool acceptOutfitShirt = true;
    public bool acceptOutfitJacket = true;
    public bool acceptOutfitPants = true;
    public bool acceptOutfitBabies;
    public bool canUndress = true; // a finger can pull off what the mannequin wears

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

    public bool ShouldReceiveOutfit(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable)
    {
        if (IsPerson(item)) return false;
        if (item.GetComponent<Outfit>() is not { } outfit) return true;
        bool isRefused = outfit.IsAnyOf(
            shirt: !acceptOutfitShirt, jacket: !acceptOutfitJacket, pants: !acceptOutfitPants, baby: !acceptOutfitBabies);
        return !isRefused;
    }

    public bool ShouldHandReceive(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable) => !IsPerson(item);

    public void SocketDataOutfit_OnReceived(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<Outfit>()?.Owner?.draggableCollider.IsEnabled = canUndress;

    private static bool IsPerson(SocketHandlerBase item) => item.GetComponent<CharacterController>() is not null;

    [Saved]
    public class OutfitDictionary : SerializableDictionary<Outfit, Vector4>;
}
