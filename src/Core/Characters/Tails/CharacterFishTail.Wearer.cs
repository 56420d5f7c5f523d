namespace Framework.Extensions;

// What a fish tail changes about its wearer besides the legs: their trousers, the button that takes these off, and where a finger finds
// them.
public partial class CharacterFishTail
{
    // The index of the button that takes off the trousers. It follows those for six moods, a baby suit, a shirt and a jacket.
    private const int PANTS_BUTTON = 9;

    private ContextMenu? _menu; // the ring of buttons that opens around the wearer

    // How the button looks while it is off, kept while the tail makes it invisible.
    private bool _isButtonHidden;
    private Color _buttonTint;
    private ContextMenuModule.TintUsage _buttonTintUsage;

    // The middle of the area in which a finger finds the wearer, in units from the wearer's position.
    private Vector2 _touchAreaOnGround;
    private Vector2? _touchAreaAfloat; // null while the wearer doesn't float

    private Socket? Outfits => _character.OrNone()?.socketData.outfit.OrNone();

    private ContextMenuModule? PantsButton => _menu.OrNone()?.modules.ElementAtOrDefault(PANTS_BUTTON);

    /// <summary>
    /// Sets whether the trousers of a baby suit are hidden, because the tail is there instead. Other clothes don't need this.
    /// </summary>
    /// <param name="outfit">The suit. Null stands for the one that the baby wears.</param>
    public void SetOutfitDisablePantsArea(bool setTo, Outfit? outfit)
    {
        _character = _character.OrNone() ?? GetComponentAbove<CharacterController>(includeInactive: true);
        if (_character is not { age: CharacterAge.Baby }) return;
        if ((outfit.OrNone() ?? _character.GetComponentBelow<BabyOutfit>(includeInactive: true)) is BabyOutfit suit)
            suit.disableBabyPantsArea = setTo;
    }

    private void ShowPantsArea(bool isShown)
    {
        SetOutfitDisablePantsArea(!isShown, outfit: null);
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

    /// <summary>
    /// Shows or hides the part of trousers that is on the hips. It would cover the tail. The trouser legs need no care: they are parts of
    /// the wearer's legs, and are hidden with these.
    /// </summary>
    private void ShowLegwear(bool isShown)
    {
        foreach (Outfit garment in Outfits?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [])
        {
            bool isDress = garment.isPants && garment.isShirt;
            if (!garment.isPants || isDress) continue;
            foreach (SpriteRenderer? layer in garment.torsoClone ?? []) layer.OrNone()?.IsEnabled = isShown;
        }
    }

    /// <summary>Takes the button for the trousers out of the wearer's menu. This is needed after each change of clothes.</summary>
    private void HidePantsButton()
    {
        if (PantsButton is not { } button) return;
        if (!_isButtonHidden)
        {
            _buttonTint = button.disabledTint;
            _buttonTintUsage = button.disabledTintUsage;
            _isButtonHidden = true;
        }
        _menu!.ChangeButtonDisableTint(PANTS_BUTTON, Color.Clear);
        _menu.ChangeButtonState(PANTS_BUTTON, enabled: false, active: false);
    }

    private void ShowPantsButton()
    {
        if (!_isButtonHidden || PantsButton is not { } button) return;
        button.disabledTint = _buttonTint;
        button.disabledTintUsage = _buttonTintUsage;
        _isButtonHidden = false;
        bool wearsPants = Outfits?.GetComponentsBelow<Outfit>(includeInactive: true).Exists(worn => worn.isPants) == true;
        _menu!.ChangeButtonState(PANTS_BUTTON, enabled: wearsPants, active: wearsPants);
    }

    /// <summary>Raises the area in which a finger finds the wearer to where they float. Otherwise, it is where they would stand.</summary>
    private void RaiseTouchArea()
    {
        if (_touchAreaAfloat is not null || _draggable?.draggableCollider.OrNone() is not { } area) return;
        _touchAreaOnGround = area.Offset;
        _touchAreaAfloat = _touchAreaOnGround + new Vector2(0, baseOffset + 2 * hoverHeight);
        area.Offset = _touchAreaAfloat.Value;
    }

    private void LowerTouchArea()
    {
        // A socket may have given the wearer another area meanwhile, which stays as it is.
        if (_draggable?.draggableCollider.OrNone() is { } area && area.Offset == _touchAreaAfloat) area.Offset = _touchAreaOnGround;
        _touchAreaAfloat = null;
    }
}
