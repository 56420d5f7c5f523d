namespace Framework.Extensions;

/// <summary>
/// A garment for the body. It lies folded or on a hanger until a person puts it on. Then that picture is hidden, and copies of other
/// pictures are shown on the torso, the arms and the legs, where they follow each pose.
/// </summary>
[Saved]
public partial class Outfit : OutfitBase
{
    // The pictures for each part of the body. The first one is the parent of the others, which stand here in the order of the object tree.
    public OutfitSpriteLayer[]? torso;
    public OutfitSpriteLayer[]? armRight;
    public OutfitSpriteLayer[]? armLeft;
    public OutfitSpriteLayer[]? legRight;
    public OutfitSpriteLayer[]? legLeft;

    // The copies of these pictures on the wearer, in the same order. They are null while nobody wears the garment.
    public SpriteRenderer[]? torsoClone;
    public SpriteRenderer[]? armRightClone;
    public SpriteRenderer[]? armLeftClone;
    public SpriteRenderer[]? legRightClone;
    public SpriteRenderer[]? legLeftClone;

    public TintedRenderer[] folded = []; // the pictures that are seen while nobody wears the garment
    public Color[] tintChannels = []; // the colours of the cloth; each picture has the colour at the index that is its channel
    public Transform? foldedParent; // holds the folded pictures
    public Transform? spriteSetsParent; // holds the pictures for the body, which are copied from there and are never seen themselves
    [Saved] private int[]? _flatLightCloneTargetIndexes; // only the save format asks for it

    private readonly List<HidingGroup> _hidingGroups = []; // hide what the wearer has on, while this garment is only tried on
    private bool _updateOutfitClones = true; // a change of pose shows and hides the copies anew
    private FlatLightReceiver? _flReceiver; // lights the garment as bright as the room is

    private OutfitPart TorsoPart => new(torso, Mirror: null, torsoClone);

    private OutfitPart RightArm => new(armRight, Mirror: null, armRightClone);

    private OutfitPart LeftArm => new(armLeft, mirrorArms ? armRight : null, armLeftClone);

    private OutfitPart RightLeg => new(legRight, Mirror: null, legRightClone);

    private OutfitPart LeftLeg => new(legLeft, mirrorLegs ? legRight : null, legLeftClone);

    private OutfitPart[] Parts => [TorsoPart, RightArm, LeftArm, RightLeg, LeftLeg];

    private bool IsWearerSitting => character != null && character.state.IsSeated();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (OutfitSpriteLayer? layer in Parts.SelectMany(part => part.Layers ?? [])) layer?.Init();
        if (spriteSetsParent != null) spriteSetsParent.GameObject.IsActiveSelf = false;
        else Debug.LogWarning($"Sprite Sets Parent not set for Outfit <b>{Name}</b>!", this);

        // The garment may have been saved while somebody wore it.
        if (character != null) Follow(character);
        if (character != null && isPreview) _hidingGroups.AddRange(FindHidingGroupsOn(character));

        if (ManagerRunner.Find<EnvironmentManager>()?.flatLightManager is not null)
            _flReceiver = GetComponent<FlatLightReceiver>();
    }

    protected override void WhenEnabled() => SetAllClonesState(true);

    protected override void WhenDisabled() => SetAllClonesState(false);

    protected override void WhenDestroyed()
    {
        DraggableSocketHandler? handler = Handler;
        base.WhenDestroyed();
        Unequip();
        if (isPreview) GetComponentAbove<Socket>(includeInactive: true)?.DispatchRemovedEvent(handler);
    }

    /// <summary>Shows the garment on a body.</summary>
    /// <param name="socket">
    /// The socket that has the garment. By default, this is the one for clothes. In any other, such as a hand, the garment stays folded.
    /// </param>
    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        if (characterBase == null) return;
        socket = socket.OrNone() ?? characterBase.socketData.outfit;
        if (socket == null || !socket.HasTag(SocketTagValues.CHARACTER_OUTFIT)) return;
        if (character != null) Unequip(); // otherwise, the copies that exist would never be removed

        Follow(characterBase);
        Owner?.Transform.LocalPosition = default;
        CloneAllSprites();
        if (character is CharacterMannequin)
            MannequinFit.Fit(this, [.. torsoClone ?? [], .. legRightClone ?? [], .. legLeftClone ?? []]);
        if (foldedParent == null) Debug.LogWarning($"Folded Parent not set for Outift <b> {Name}</b>.", this);
        ShowFolded(false);
        PoseLikeWearer(characterBase);
        ReplaceOthersIn(socket);
        SetShirtsAndJacketsState(true);
    }

    /// <summary>Removes the copies from the wearer, and shows the garment folded again.</summary>
    public override void Unequip()
    {
        if (character is CharacterMannequin) MannequinFit.Restore(this);
        UnlightClones();
        foreach (OutfitPart part in Parts) part.DestroyClones();
        torsoClone = null;
        armRightClone = null;
        armLeftClone = null;
        legRightClone = null;
        legLeftClone = null;

        foreach (HidingGroup group in _hidingGroups) group.OrNone()?.Remove(Transform);
        _hidingGroups.Clear();
        ShowFolded(true);

        if (character is null) return;
        SetShirtsAndJacketsState(false);
        character.onBodyStateChanged -= OnBodyStateChanged;
        character.onHandsStateChanged -= OnHandStateChanged;
        character = null;
    }

    public override void OnBodyStateChanged(CharacterBase charBase, CharacterState state)
    {
        RightLeg.Pose(isBent: IsWearerSitting);
        LeftLeg.Pose(isBent: IsWearerSitting);
        TorsoPart.Pose(isBent: IsWearerSitting, specialOnly: true);
        if (_updateOutfitClones) UpdateVisualClones();
    }

    public override void OnHandStateChanged(CharacterBase charBase, bool right, bool left)
    {
        RightArm.Pose(isBent: right);
        LeftArm.Pose(isBent: left);
        if (_updateOutfitClones) UpdateVisualClones();
    }

    /// <summary>Gives one layer on the wearer's torso other pictures. While nobody wears the garment, nothing happens.</summary>
    /// <param name="firstSprite">The picture for a wearer who stands.</param>
    /// <param name="secondSprite">The picture for a wearer who sits.</param>
    public void SetTorsoSprites(int layerIndex, Sprite? firstSprite, Sprite? secondSprite)
    {
        if (character == null || torso?.ElementAtOrDefault(layerIndex) is not { } layer) return;
        layer.spriteZeroAdult = firstSprite;
        layer.spriteOneAdult = secondSprite;
        TorsoPart.Pose(isBent: IsWearerSitting);
    }

    /// <summary>
    /// Dyes all pictures of one channel. If somebody wears the garment, they have to put it on again to show the new colour.
    /// </summary>
    public void TintLayers(int channel, Color tint)
    {
        if (channel < 0 || channel >= (tintChannels?.Length ?? 0)) return;
        foreach (TintedRenderer? picture in folded ?? [])
        {
            if (picture?.channel == channel) picture.renderer.FlatLightSpriteRendererSetColor(tint);
        }
        foreach (OutfitPart part in Parts) part.Tint(channel, tint);
        tintChannels![channel] = tint;
    }

    /// <summary>Whether the garment is of one of the kinds for which true is passed.</summary>
    internal bool IsAnyOf(bool shirt, bool jacket, bool pants, bool baby) =>
        (shirt && isShirt) || (jacket && isJacket) || (pants && isPants) || (baby && this is BabyOutfit);

    /// <summary>Makes the wearer drop the garment.</summary>
    /// <param name="socket">The wearer's socket for clothes.</param>
    internal void TakeOff(Socket socket)
    {
        socket.TryToRemove(GameObject, drop: true);
        this.TossAside(socket);
    }

    /// <summary>Whether a person would have to take off something else to put on this garment.</summary>
    /// <param name="holder">Where the garment would go. Only a person's socket for clothes can give the answer yes.</param>
    internal bool WouldReplaceAnyIn(Component holder) => holder is Socket socket
        && socket.HasTag(SocketTagValues.CHARACTER_OUTFIT) && OthersOfItsKindIn(socket).Any(other => !other.isPreview);

    private void Follow(CharacterBase wearer)
    {
        character = wearer;
        wearer.onBodyStateChanged += OnBodyStateChanged;
        wearer.onHandsStateChanged += OnHandStateChanged;
    }

    private void ShowFolded(bool isFolded)
    {
        foldedParent.OrNone()?.GameObject.IsActiveSelf = isFolded;
        Owner?.draggableCollider.OrNone()?.IsEnabled = isFolded; // a finger can't take hold of clothes that a person wears
    }

    private void PoseLikeWearer(CharacterBase wearer)
    {
        LockAutoClonesUpdate(); // it is enough to do that once, at the end
        TorsoPart.Pose(isBent: IsWearerSitting);
        OnBodyStateChanged(wearer, wearer.state);
        OnHandStateChanged(wearer, wearer.handRightFull, wearer.handLeftFull);
        UpdateVisualClones();
        UnlockAutoClonesUpdate();
    }

    /// <summary>
    /// Takes off what can't be worn together with this garment. If this one is only tried on, the others are hidden instead.
    /// </summary>
    private void ReplaceOthersIn(Socket socket)
    {
        _hidingGroups.Clear();
        foreach (Outfit other in OthersOfItsKindIn(socket))
        {
            if (isPreview) _hidingGroups.Add(HidingGroup.AddTransformToHidingGroup(other.Transform, Transform));
            else if (!other.isPreview) other.TakeOff(socket);
        }
    }

    /// <summary>Finds the clothes in a socket that can't be worn together with this garment. For a baby suit, these are all.</summary>
    private IEnumerable<Outfit> OthersOfItsKindIn(Socket socket) => socket.GetComponentsBelow<Outfit>(includeInactive: true)
        .Where(other => other != this && (this is BabyOutfit || other.IsAnyOf(isShirt, isJacket, isPants, baby: false)));

    /// <summary>Finds the groups on a body that hide something while this garment is tried on.</summary>
    private IEnumerable<HidingGroup> FindHidingGroupsOn(CharacterBase wearer) =>
        wearer.GetComponentsBelow<HidingGroup>(includeInactive: true).Where(group => group.members.Contains(Transform));

    /// <summary>A picture of the folded garment.</summary>
    [Saved]
    public class TintedRenderer
    {
        public SpriteRenderer? renderer;
        public bool tintable = true; // only the save format asks for it
        public int channel = -1; // an index of tintChannels; -1 for a picture that isn't dyed
    }
}
