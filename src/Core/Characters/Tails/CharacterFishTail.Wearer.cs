namespace Framework.Extensions;

// What a tail changes about its wearer besides the legs: where a finger finds them, and what they wear on the legs.
public partial class CharacterFishTail
{
    private const int CHARACTER_OUTFIT_HIDE = 9; // the button of the ring of moods that takes off the trousers

    private ContextMenu? _menu;
    private bool _savedMenuEnabledPants;
    private bool _isButtonHidden;
    private Color _savedMenuDisableColor;
    private ContextMenuModule.TintUsage _savedMenuDisableUsage;
    private Vector2 _touchedAtRest;
    private Vector2? _touchedAfloat;

    private Socket? Outfits => _character.OrNone()?.socketData.outfit.OrNone();

    private ContextMenuModule? PantsButton => _menu.OrNone()?.modules.ElementAtOrDefault(CHARACTER_OUTFIT_HIDE);

    /// <summary>Says of a baby's suit whether the tail is in place of its pants.</summary>
    /// <param name="outfit">By default the one that is worn.</param>
    public void SetOutfitDisablePantsArea(bool setTo, Outfit? outfit)
    {
        _character = _character.OrNone() ?? GetComponentAbove<CharacterController>(includeInactive: true);
        if (_character is not { age: CharacterAge.Baby }) return;
        if ((outfit.OrNone() ?? _character.GetComponentBelow<BabyOutfit>(includeInactive: true)) is BabyOutfit suit)
            suit.disableBabyPantsArea = setTo;
    }

    private void ShowPantsArea(bool isShown)
    {
        SetOutfitDisablePantsArea(!isShown, null);
        if (_character is not { age: CharacterAge.Baby } baby || baby.GetComponentBelow<BabyOutfit>() is not { } suit) return;
        if (!isShown)
        {
            suit.DisableBabyPantsAreaClone();
            return;
        }
        suit.EnableBabyPantsAreaClone();
        suit.UnlockAutoClonesUpdate();
    }

    private void FollowOutfits()
    {
        if (Outfits is not { } socket) return;
        socket.onReceivingHandlerBase += Outfits_onReceiving;
        socket.onReceivedHandlerBase += Outfits_onReceived;
        socket.onRemovedHandlerBase += Outfits_onRemoved;
    }

    private void StopFollowingOutfits()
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
        ShowLegwear(false);
        HidePantsButton();
    }

    private void Outfits_onRemoved(SocketBase socket, SocketHandlerBase item)
    {
        SetOutfitDisablePantsArea(false, item.GetComponent<Outfit>());
        HidePantsButton();
    }

    // Their legs are gone with the wearer's; what covers the hips would cover the tail.
    private void ShowLegwear(bool isShown)
    {
        foreach (Outfit trousers in Outfits?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [])
        {
            if (!trousers.isPants || trousers.isShirt) continue;
            foreach (SpriteRenderer? layer in trousers.torsoClone ?? []) layer.OrNone()?.IsEnabled = isShown;
        }
    }

    private void KeepTrousers()
    {
        if (!_isButtonHidden && PantsButton is { } button)
        {
            _savedMenuEnabledPants = button.enabled;
            _savedMenuDisableColor = button.disabledTint;
            _savedMenuDisableUsage = button.disabledTintUsage;
            _isButtonHidden = true;
        }
        HidePantsButton();
    }

    private void HidePantsButton()
    {
        if (PantsButton is null) return;
        _menu!.ChangeButtonDisableTint(CHARACTER_OUTFIT_HIDE, Color.Clear);
        _menu.ChangeButtonState(CHARACTER_OUTFIT_HIDE, enabled: false, active: false);
    }

    private void OfferTrousers()
    {
        if (!_isButtonHidden || PantsButton is not { } button) return;
        button.disabledTint = _savedMenuDisableColor;
        button.disabledTintUsage = _savedMenuDisableUsage;
        _isButtonHidden = false;
        _savedMenuEnabledPants = Outfits?.GetComponentsBelow<Outfit>(includeInactive: true).Exists(worn => worn.isPants) == true;
        _menu!.ChangeButtonState(CHARACTER_OUTFIT_HIDE, _savedMenuEnabledPants, _savedMenuEnabledPants);
    }

    // A finger finds people by a box about their place on the ground: it rises to where they float.
    private void RaiseTouchArea()
    {
        if (_touchedAfloat is not null || _draggable?.draggableCollider.OrNone() is not { } touched) return;
        _touchedAtRest = touched.Offset;
        _touchedAfloat = _touchedAtRest + new Vector2(0, baseOffset + 2 * hoverHeight);
        touched.Offset = _touchedAfloat.Value;
    }

    // Unless a socket has given it another box meanwhile.
    private void LowerTouchArea()
    {
        if (_draggable?.draggableCollider.OrNone() is { } touched && touched.Offset == _touchedAfloat) touched.Offset = _touchedAtRest;
        _touchedAfloat = null;
    }
}
