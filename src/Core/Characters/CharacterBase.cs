namespace Framework.Extensions;

/// <summary>
/// The body of a person or of a shop's mannequin: it can be dressed, it stands or sits, and it holds a thing in each hand. "Right" is
/// always the body's own right, which is on the left of the picture.
/// </summary>
public abstract partial class CharacterBase : Behaviour
{
    public List<string> syncTargets = []; // nothing reads this, but it is saved
    public bool inited; // whether Init has found the parts of the body
    public CharacterData? characterData; // what all people of one kind have in common, such as where their arms are
    public CharacterState state;

    // Whether the arm is bent. It is while the hand holds something, unless that is so heavy that it hangs from a straight arm.
    public bool handRightFull;
    public bool handLeftFull;

    public Color skinColor;
    public string[]? handsTargets; // nothing reads this, but it is saved
    public OutfitData outfitData;
    public SocketData socketData;

    public event Action<CharacterBase, CharacterState>? onBodyStateChanged;

    /// <summary>An arm was bent or straightened. The event tells whether the right arm is bent, and whether the left one is.</summary>
    public event Action<CharacterBase, bool, bool>? onHandsStateChanged;

    public CharacterGender gender => characterData.OrNone()?.gender ?? CharacterGender.Male;

    public CharacterAge age => characterData.OrNone()?.age ?? CharacterAge.Adult;

    protected override void WhenCreated() => Init(force: true);

    protected override void Start()
    {
        ResetSkinColor();
        ListenToSockets();
    }

    protected override void WhenDestroyed() => StopListeningToSockets();

    /// <summary>Poses the body and the legs. The arms stay as they are, because their pose depends on what the hands hold.</summary>
    public virtual void ChangeBodyState(CharacterState newState)
    {
        state = newState;
        characterData?.LoadWithBlacklist(_posableParts, state, _partsOfBothArms);
        characterData?.LoadSprites(armRenderer: null, _rightLeg, state);
        characterData?.LoadSprites(armRenderer: null, _leftLeg, state);
        onBodyStateChanged?.Invoke(this, state);
    }

    /// <summary>Bends the right arm to hold something, or straightens it.</summary>
    public virtual void ChangeRightHandState(bool isBent)
    {
        PoseArm(_rightArm, _partsOfRightArm, isBent);
        handRightFull = isBent;
        onHandsStateChanged?.Invoke(this, handRightFull, handLeftFull);
    }

    /// <summary>Bends the left arm to hold something, or straightens it.</summary>
    public virtual void ChangeLeftHandState(bool isBent)
    {
        PoseArm(_leftArm, _partsOfLeftArm, isBent);
        handLeftFull = isBent;
        onHandsStateChanged?.Invoke(this, handRightFull, handLeftFull);
    }

    /// <summary>Colours all bare skin.</summary>
    /// <param name="save">Whether this becomes the person's own colour. If not, it lasts until <see cref="ResetSkinColor"/>.</param>
    public void SetSkinColor(Color color, bool save)
    {
        if (save) skinColor = color;
        ReadOnlySpan<SpriteRenderer?> skins = [Head, Torso, ArmRight, ArmLeft, LegRight, LegLeft, _rightThumb, _leftThumb];
        foreach (SpriteRenderer? skin in skins)
        {
            if (skin == null) continue;
            bool isLit = skin.FlatLightSpriteRendererSetColor(color) is not null;
            if (!isLit) skin.Color = color;
        }
    }

    public void ResetSkinColor() => SetSkinColor(skinColor, save: false);

    /// <summary>Washes off make-up, and whatever else has coloured the skin.</summary>
    public void Wash()
    {
        this.FindOwn<CharacterFace>()?.ResetFaceColors();
        ResetSkinColor();
    }

    /// <summary>Washes the person with soap, which foams on their hair.</summary>
    public void Lather()
    {
        Wash();
        this.FindOwn<ShampooReceiver>()?.PlayShampooParticles(null);
    }

    /// <summary>Takes off all garments of the given kinds. They fall to the floor.</summary>
    public void RemoveOutfit(bool isShirt, bool isJacket, bool isPants, bool isBaby)
    {
        if (socketData.outfit.OrNone() is not { } socket) return;
        foreach (SocketHandlerBase worn in socket.Elements.ToArray())
        {
            if (worn.OrNone()?.GetComponent<Outfit>() is not { } outfit) continue;
            bool isMeant = (isShirt && outfit.isShirt) || (isJacket && outfit.isJacket) || (isPants && outfit.isPants)
                || (isBaby && outfit is BabyOutfit);
            if (isMeant) outfit.TakeOff(socket);
        }
    }

    public void RemoveOutfitShirt() => RemoveOutfit(isShirt: true, isJacket: false, isPants: false, isBaby: false);

    public void RemoveOutfitJacket() => RemoveOutfit(isShirt: false, isJacket: true, isPants: false, isBaby: false);

    public void RemoveOutfitPants() => RemoveOutfit(isShirt: false, isJacket: false, isPants: true, isBaby: false);

    public void RemoveOutfitBaby() => RemoveOutfit(isShirt: false, isJacket: false, isPants: false, isBaby: true);

    public void RemoveOutfitAll() => RemoveOutfit(isShirt: true, isJacket: true, isPants: true, isBaby: true);

    protected virtual void SocketReceived_HandRight(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void SocketRemoved_HandRight(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void SocketReceived_HandLeft(SocketBase socket, SocketHandlerBase item) { }

    protected virtual void SocketRemoved_HandLeft(SocketBase socket, SocketHandlerBase item) { }

    /// <summary>A garment was put on or taken off.</summary>
    protected virtual void Socket_OutfitChange(SocketBase? socket, SocketHandlerBase? item) { }

    /// <summary>
    /// A hat, glasses, a shoe or the like was put on. Its sorting group is switched off, so that one part of it can be drawn behind the
    /// body and another before it.
    /// </summary>
    protected virtual void SocketReceived(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<SortingGroup>()?.IsEnabled = false;

    protected virtual void SocketRemoved(SocketBase socket, SocketHandlerBase item) =>
        item.GetComponent<SortingGroup>()?.IsEnabled = true;

    private void ListenToSockets()
    {
        socketData.handRight?.onReceivedHandlerBase += SocketReceived_HandRight;
        socketData.handRight?.onRemovedHandlerBase += SocketRemoved_HandRight;
        socketData.handLeft?.onReceivedHandlerBase += SocketReceived_HandLeft;
        socketData.handLeft?.onRemovedHandlerBase += SocketRemoved_HandLeft;
        socketData.outfit?.onReceivedHandlerBase += Socket_OutfitChange;
        socketData.outfit?.onRemovedHandlerBase += Socket_OutfitChange;
        foreach ((int index, Socket? socket) in socketData.GetSocketsForSubscription(this).Index())
        {
            if (socket == null)
            {
                Debug.LogWarning($"{Name} is setup wrong. Missing socketData @ index {index}", this);
                continue;
            }
            socket.onReceivedHandlerBase += SocketReceived;
            socket.onRemovedHandlerBase += SocketRemoved;
            foreach (SocketHandlerBase item in socket.Elements)
            {
                if (item != null) SocketReceived(socket, item); // it was put on before this body listened
            }
        }
    }

    private void StopListeningToSockets()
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

    /// <param name="parts">The names of the arm's parts.</param>
    private void PoseArm(SpriteRenderer? arm, string[] parts, bool isBent)
    {
        // CharacterData has no states for arms. It keeps a bent arm among the sitting parts, and a straight one among the standing parts.
        CharacterState pose = isBent ? CharacterState.Sitting : CharacterState.Standing;
        characterData?.LoadWithWhitelist(_posableParts, pose, parts);
        characterData?.LoadSprites(arm, legRenderer: null, pose);
    }
}
