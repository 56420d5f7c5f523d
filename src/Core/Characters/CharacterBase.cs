namespace Framework.Extensions;

/// <summary>A body that can be dressed and handed things: it stands or sits, and each hand hangs or holds.</summary>
public abstract partial class CharacterBase : Behaviour
{
    public List<string> syncTargets = []; // only the save format asks for it
    public bool inited;
    public CharacterData? characterData;
    public CharacterState state;
    public bool handRightFull;
    public bool handLeftFull;
    public Color skinColor;
    public string[]? handsTargets; // only the save format asks for it
    public OutfitData outfitData;
    public SocketData socketData;

    public event Action<CharacterBase, CharacterState>? onBodyStateChanged;

    /// <summary>Tells whether the right hand is full, and whether the left one is.</summary>
    public event Action<CharacterBase, bool, bool>? onHandsStateChanged;

    public CharacterGender gender => characterData.OrNone()?.gender ?? CharacterGender.Male;

    public CharacterAge age => characterData.OrNone()?.age ?? CharacterAge.Adult;

    protected override void WhenCreated() => Init(force: true);

    protected override void Start()
    {
        ResetSkinColor();
        socketData.handRight?.onReceivedHandlerBase += SocketReceived_HandRight;
        socketData.handRight?.onRemovedHandlerBase += SocketRemoved_HandRight;
        socketData.handLeft?.onReceivedHandlerBase += SocketReceived_HandLeft;
        socketData.handLeft?.onRemovedHandlerBase += SocketRemoved_HandLeft;
        socketData.outfit?.onReceivedHandlerBase += Socket_OutfitChange;
        socketData.outfit?.onRemovedHandlerBase += Socket_OutfitChange;
        foreach ((int index, Socket? socket) in socketData.GetSocketsForSubscription(this).Index())
        {
            if (socket == null) Debug.LogWarning($"{Name} is setup wrong. Missing socketData @ index {index}", this);
            if (socket == null) continue;
            socket.onReceivedHandlerBase += SocketReceived;
            socket.onRemovedHandlerBase += SocketRemoved;
            foreach (SocketHandlerBase worn in socket.Elements.Where(worn => worn != null)) SocketReceived(socket, worn); // since before
        }
    }

    protected override void WhenDestroyed()
    {
        socketData.handRight?.onReceivedHandlerBase -= SocketReceived_HandRight;
        socketData.handRight?.onRemovedHandlerBase -= SocketRemoved_HandRight;
        socketData.handLeft?.onReceivedHandlerBase -= SocketReceived_HandLeft;
        socketData.handLeft?.onRemovedHandlerBase -= SocketRemoved_HandLeft;
        socketData.outfit?.onReceivedHandlerBase -= Socket_OutfitChange;
        socketData.outfit?.onRemovedHandlerBase -= Socket_OutfitChange;
        foreach (Socket? socket in socketData.GetSocketsForSubscription(this))
        {
            socket?.onReceivedHandlerBase -= SocketReceived;
            socket?.onRemovedHandlerBase -= SocketRemoved;
        }
    }

    /// <summary>Poses all but the arms, which follow the hands.</summary>
    public virtual void ChangeBodyState(CharacterState newState)
    {
        state = newState;
        characterData?.LoadWithBlacklist(stateTargets, state, _bothHandsComponents);
        characterData?.LoadSprites(null, legRightRenderer, state);
        characterData?.LoadSprites(null, legLeftRenderer, state);
        onBodyStateChanged?.Invoke(this, state);
    }

    public virtual void ChangeRightHandState(bool full)
    {
        PoseArm(armRightRenderer, _rightHandComponents, full);
        handRightFull = full;
        onHandsStateChanged?.Invoke(this, full, handLeftFull);
    }

    public virtual void ChangeLeftHandState(bool full)
    {
        PoseArm(armLeftRenderer, _leftHandComponents, full);
        handLeftFull = full;
        onHandsStateChanged?.Invoke(this, handRightFull, full);
    }

    /// <param name="save">Off for a passing effect, which <see cref="ResetSkinColor"/> ends.</param>
    public void SetSkinColor(Color color, bool save)
    {
        if (save) skinColor = color;
        ReadOnlySpan<SpriteRenderer?> skins =
            [Head, Torso, ArmRight, ArmLeft, LegRight, LegLeft, thumbRightRenderer, thumbLeftRenderer];
        foreach (SpriteRenderer? skin in skins)
        {
            if (skin != null && skin.FlatLightSpriteRendererSetColor(color) is null) skin.Color = color;
        }
    }

    public void ResetSkinColor() => SetSkinColor(skinColor, save: false);

    /// <summary>Water or soap takes off make-up, and whatever else has coloured the skin.</summary>
    public void Wash()
    {
        this.FindOwn<CharacterFace>()?.ResetFaceColors();
        ResetSkinColor();
    }

    /// <summary>The same of soap, which foams on their hair.</summary>
    public void Lather()
    {
        Wash();
        this.FindOwn<ShampooReceiver>()?.PlayShampooParticles(null);
    }

    /// <summary>The garments of those kinds fall to the floor.</summary>
    public void RemoveOutfit(bool isShirt, bool isJacket, bool isPants, bool isBaby)
    {
        if (socketData.outfit.OrNone() is not { } socket) return;
        foreach (SocketHandlerBase worn in socket.Elements.ToArray())
        {
            if (worn.OrNone()?.GetComponent<Outfit>() is { } outfit && outfit.IsAnyOf(isShirt, isJacket, isPants, isBaby))
                outfit.TakeOff(socket);
        }
    }

    public void RemoveOutfitShirt() => RemoveOutfit(isShirt: true, false, false, false);

    public void RemoveOutfitJacket() => RemoveOutfit(false, isJacket: true, false, false);

    public void RemoveOutfitPants() => RemoveOutfit(false, false, isPants: true, false);

    public void RemoveOutfitBaby() => RemoveOutfit(false, false, false, isBaby: true);

    public void RemoveOutfitAll() => RemoveOutfit(true, true, true, true);

    protected virtual void SocketReceived_HandRight(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void SocketRemoved_HandRight(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void SocketReceived_HandLeft(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void SocketRemoved_HandLeft(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void Socket_OutfitChange(SocketBase? socket, SocketHandlerBase? item) { }

    // Without its own group, what is worn can be drawn partly behind the body and partly before it.
    protected virtual void SocketReceived(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<SortingGroup>()?.IsEnabled = false;

    protected virtual void SocketRemoved(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<SortingGroup>()?.IsEnabled = true;

    private void PoseArm(SpriteRenderer? arm, string[] parts, bool full)
    {
        CharacterState pose = full ? CharacterState.Sitting : CharacterState.Standing;
        characterData?.LoadWithWhitelist(stateTargets, pose, parts);
        characterData?.LoadSprites(arm, null, pose);
    }
}
