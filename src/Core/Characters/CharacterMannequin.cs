namespace Framework.Extensions;

/// <summary>A mannequin in a shop. It wears the kinds of garment that it is set to. The child can dress and undress it.</summary>
[Saved]
public class CharacterMannequin : CharacterBase
{
    public OutfitDictionary outfitDictionary = []; // nothing reads this, but it is saved
    public bool acceptOutfitShirt = true;
    public bool acceptOutfitJacket = true;
    public bool acceptOutfitPants = true;
    public bool acceptOutfitBabies; // suits that only babies wear
    public bool canUndress = true; // whether a finger can pull off what is put on the mannequin from now on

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

    /// <summary>Whether the socket for clothes may take an item. A dress needs a mannequin that accepts both shirts and trousers.</summary>
    public bool ShouldReceiveOutfit(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable)
    {
        if (IsPerson(item)) return false;
        if (item.GetComponent<Outfit>() is not { } outfit) return true; // the socket's tags decide about it
        if (outfit.isShirt && !acceptOutfitShirt) return false;
        if (outfit.isJacket && !acceptOutfitJacket) return false;
        if (outfit.isPants && !acceptOutfitPants) return false;
        return outfit is not BabyOutfit || acceptOutfitBabies;
    }

    /// <summary>Whether a hand may take an item.</summary>
    public bool ShouldHandReceive(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable) => !IsPerson(item);

    /// <summary>Sets whether a finger can take hold of a garment that was put on.</summary>
    public void SocketDataOutfit_OnReceived(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<Outfit>()?.Owner?.draggableCollider.IsEnabled = canUndress;

    private static bool IsPerson(SocketHandlerBase item) => item.GetComponent<CharacterController>() is not null;

    [Saved]
    public class OutfitDictionary : SerializableDictionary<Outfit, Vector4>;
}
