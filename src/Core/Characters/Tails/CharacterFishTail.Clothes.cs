namespace Framework.Extensions;

// What a fish tail changes about the clothes of its wearer: trousers would cover it, and can't be taken off while it is worn.
public partial class CharacterFishTail
{
    private Socket? Outfits => _character.OrNone()?.socketData.outfit.OrNone();

    /// <summary>
    /// Sets whether the trousers of a baby suit are hidden from the next time that the baby puts it on. Other clothes don't need this, so
    /// nothing happens for anybody but a baby.
    /// </summary>
    /// <param name="setTo">Whether the trousers are hidden.</param>
    /// <param name="outfit">The suit. Null stands for the one that the baby wears.</param>
    public void SetOutfitDisablePantsArea(bool setTo, Outfit? outfit)
    {
        _character = _character.OrNone() ?? GetComponentAbove<CharacterController>(includeInactive: true);
        if (_character is not { age: CharacterAge.Baby }) return;
        if ((outfit.OrNone() ?? _character.GetComponentBelow<BabyOutfit>(includeInactive: true)) is BabyOutfit suit)
            suit.disableBabyPantsArea = setTo;
    }

    /// <summary>Hides the trousers of the wearer, and the button that takes them off.</summary>
    private void HideTrousers()
    {
        _pantsButton?.Hide();
        ShowHips(false);
        HideTrousersOfBabySuit();
    }

    private void ShowTrousers()
    {
        bool wearsPants = Outfits?.GetComponentsBelow<Outfit>(includeInactive: true).Exists(worn => worn.isPants) == true;
        _pantsButton?.Show(wearsPants);
        ShowHips(true);
        ShowTrousersOfBabySuit();
    }

    /// <summary>
    /// Shows or hides the part of trousers that is on the hips. The trouser legs need no care: they are parts of the wearer's legs, and are
    /// hidden with these.
    /// </summary>
    private void ShowHips(bool isShown)
    {
        foreach (Outfit garment in Outfits?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [])
        {
            bool isDress = garment.isPants && garment.isShirt;
            if (!garment.isPants || isDress) continue;
            foreach (SpriteRenderer? layer in garment.torsoClone ?? []) layer.OrNone()?.IsEnabled = isShown;
        }
    }

    private void HideTrousersOfBabySuit()
    {
        SetOutfitDisablePantsArea(true, outfit: null);
        FindWornBabySuit()?.DisableBabyPantsAreaClone();
    }

    private void ShowTrousersOfBabySuit()
    {
        SetOutfitDisablePantsArea(false, outfit: null);
        if (FindWornBabySuit() is not { } suit) return;
        suit.EnableBabyPantsAreaClone();
        suit.UnlockAutoClonesUpdate();
    }

    private BabyOutfit? FindWornBabySuit() =>
        _character is { age: CharacterAge.Baby } baby ? baby.GetComponentBelow<BabyOutfit>() : null;

    private void ListenToOutfits()
    {
        if (Outfits is not { } socket) return;
        socket.onReceivingHandlerBase += Outfits_onReceiving;
        socket.onReceivedHandlerBase += Outfits_onReceived;
        socket.onRemovedHandlerBase += Outfits_onRemoved;
    }

    private void StopListeningToOutfits()
    {
        if (Outfits is not { } socket) return;
        socket.onReceivingHandlerBase -= Outfits_onReceiving;
        socket.onReceivedHandlerBase -= Outfits_onReceived;
        socket.onRemovedHandlerBase -= Outfits_onRemoved;
    }

    private void Outfits_onReceiving(SocketBase socket, SocketHandlerBase item, ReceiveData data) =>
        SetOutfitDisablePantsArea(true, item.GetComponent<Outfit>());

    private void Outfits_onReceived(SocketBase socket, SocketHandlerBase item)
    {
        ShowHips(false);
        _pantsButton?.Hide();
    }

    private void Outfits_onRemoved(SocketBase socket, SocketHandlerBase item)
    {
        SetOutfitDisablePantsArea(false, item.GetComponent<Outfit>());
        _pantsButton?.Hide();
    }
}
