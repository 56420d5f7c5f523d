namespace Framework.Extensions;

// What a fish tail changes about the clothes of its wearer: trousers would cover it, and can't be taken off while it is worn.
public partial class CharacterFishTail
{
    private Socket? OutfitSocket => _character.OrNone()?.socketData.outfit.OrNone();

    private List<Outfit> WornOutfits => OutfitSocket?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [];

    /// <summary>
    /// Sets whether the trousers of a baby suit are hidden from the next time that the baby puts it on or that it is switched on. What is
    /// seen now stays as it is. Other clothes don't need this, so nothing happens for anybody but a baby.
    /// </summary>
    /// <param name="outfit">The suit. Null stands for the one that the baby wears.</param>
    public void SetOutfitDisablePantsArea(bool isHidden, Outfit? outfit)
    {
        _character = _character.OrNone() ?? GetComponentAbove<CharacterController>(includeInactive: true);
        if (_character is not { age: CharacterAge.Baby } baby) return;
        outfit = outfit.OrNone() ?? baby.GetComponentBelow<BabyOutfit>(includeInactive: true);
        if (outfit is BabyOutfit suit) suit.disableBabyPantsArea = isHidden;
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
        _pantsButton?.Show(wearsPants: WornOutfits.Exists(worn => worn.isPants));
        ShowHips(true);
        ShowTrousersOfBabySuit();
    }

    /// <summary>
    /// Shows or hides the part of trousers that is on the hips. The trouser legs need no care: they are parts of the wearer's legs, and are
    /// hidden with these.
    /// </summary>
    private void ShowHips(bool isShown)
    {
        foreach (Outfit garment in WornOutfits)
        {
            bool areTrousers = garment is { isPants: true, isShirt: false }; // a dress is both
            if (!areTrousers) continue;
            foreach (SpriteRenderer? picture in garment.torsoClone ?? []) picture.OrNone()?.IsEnabled = isShown;
        }
    }

    private void HideTrousersOfBabySuit()
    {
        SetOutfitDisablePantsArea(isHidden: true, outfit: null);
        FindWornBabySuit()?.DisableBabyPantsAreaClone();
    }

    private void ShowTrousersOfBabySuit()
    {
        SetOutfitDisablePantsArea(isHidden: false, outfit: null);
        if (FindWornBabySuit() is not { } suit) return;
        suit.EnableBabyPantsAreaClone();
        suit.UnlockAutoClonesUpdate(); // hiding the trousers has kept the suit from following the baby's poses
    }

    private BabyOutfit? FindWornBabySuit() =>
        _character is { age: CharacterAge.Baby } baby ? baby.GetComponentBelow<BabyOutfit>() : null;

    private void ListenToOutfits()
    {
        if (OutfitSocket is not { } socket) return;
        socket.onReceivingHandlerBase += Outfits_onReceiving;
        socket.onReceivedHandlerBase += Outfits_onReceived;
        socket.onRemovedHandlerBase += Outfits_onRemoved;
    }

    private void StopListeningToOutfits()
    {
        if (OutfitSocket is not { } socket) return;
        socket.onReceivingHandlerBase -= Outfits_onReceiving;
        socket.onReceivedHandlerBase -= Outfits_onReceived;
        socket.onRemovedHandlerBase -= Outfits_onRemoved;
    }

    private void Outfits_onReceiving(SocketBase socket, SocketHandlerBase item, ReceiveData data) =>
        SetOutfitDisablePantsArea(isHidden: true, item.GetComponent<Outfit>());

    private void Outfits_onReceived(SocketBase socket, SocketHandlerBase item)
    {
        ShowHips(false);
        _pantsButton?.Hide(); // after each change of clothes, the wearer's menu has switched its buttons on again
    }

    private void Outfits_onRemoved(SocketBase socket, SocketHandlerBase item)
    {
        SetOutfitDisablePantsArea(isHidden: false, item.GetComponent<Outfit>());
        _pantsButton?.Hide(); // the menu has switched its buttons on again, as after each change of clothes
    }
}
