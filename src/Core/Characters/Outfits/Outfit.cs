namespace Framework.Extensions;

/// <summary>
/// A garment for the body. It lies folded or on a hanger until a person puts it on. Then that picture is hidden, and copies of other
/// pictures are shown on the torso, the arms and the legs, where they follow each pose.
/// </summary>
[Saved]
public partial class Outfit : OutfitBase
{
    // The pictures for each part of the body. The first one is the parent. The others are its descendants, in the order of the object tree.
    // The properties below, such as TorsoPart, join each list with that of its copies.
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

    // Nothing reads this, but it is saved: where the light receiver lists the copies that were added last.
    [Saved] private int[]? _flatLightCloneTargetIndexes;

    private readonly List<HidingGroup> _hidingGroups = []; // hide what the wearer has on, while this garment is only tried on
    private bool _areClonesLocked; // the copies stay shown or hidden as they are
    private FlatLightReceiver? _lightReceiver; // lights the garment as bright as the room is

    /// <summary>Whether the garment has sleeves and legs, and is worn without any other clothes.</summary>
    private protected virtual bool CoversWholeBody => false;

    private OutfitPart TorsoPart => new(torso, torsoClone);

    private OutfitPart RightArm => new(armRight, armRightClone);

    private OutfitPart LeftArm => new(armLeft, armLeftClone, mirrored: mirrorArms ? armRight : null);

    private OutfitPart RightLeg => new(legRight, legRightClone);

    private OutfitPart LeftLeg => new(legLeft, legLeftClone, mirrored: mirrorLegs ? legRight : null);

    private OutfitPart[] Parts => [TorsoPart, RightArm, LeftArm, RightLeg, LeftLeg];

    private bool IsWearerSitting => character != null && character.state.IsSeated();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (OutfitSpriteLayer? layer in Parts.SelectMany(part => part.Layers)) layer?.Init();
        if (spriteSetsParent != null) spriteSetsParent.GameObject.IsActiveSelf = false;
        else Debug.LogWarning($"Sprite Sets Parent not set for Outfit <b>{Name}</b>!", this);

        // The garment may have been saved while somebody wore it.
        if (character != null) Follow(character);
        if (character != null && isPreview) _hidingGroups.AddRange(FindHidingGroupsOn(character));

        if (ManagerRunner.Find<EnvironmentManager>()?.flatLightManager is not null)
            _lightReceiver = GetComponent<FlatLightReceiver>();
    }

    protected override void WhenEnabled() => SetAllClonesState(true);

    protected override void WhenDisabled() => SetAllClonesState(false);

    protected override void WhenDestroyed()
    {
        DraggableSocketHandler? handler = Handler;
        base.WhenDestroyed();
        Unequip();

        // A garment that was tried on is destroyed without being taken out of its socket, but what listens to the socket has to know.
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

        // Show the garment on the body.
        CloneAllSprites();
        if (character is CharacterMannequin)
            MannequinFit.Fit(this, [.. torsoClone ?? [], .. legRightClone ?? [], .. legLeftClone ?? []]);
        if (foldedParent == null) Debug.LogWarning($"Folded Parent not set for Outift <b> {Name}</b>.", this);
        ShowFolded(false);
        PoseLikeWearer(characterBase);

        // Make the other clothes suit it.
        ReplaceOthersIn(socket);
        SetShirtsAndJacketsState(isWorn: true); // last, because only clothes that the wearer keeps on hide sleeves
    }

    /// <summary>Removes the copies from the wearer, and shows the garment folded again.</summary>
    public override void Unequip()
    {
        if (character is CharacterMannequin) MannequinFit.Restore(this);
        RemoveClones();
        foreach (HidingGroup group in _hidingGroups) group.OrNone()?.Remove(Transform);
        _hidingGroups.Clear();
        ShowFolded(true);

        if (character is null) return; // a wearer who is destroyed isn't null here, and is let go of as well
        SetShirtsAndJacketsState(isWorn: false);
        character.onBodyStateChanged -= OnBodyStateChanged;
        character.onHandsStateChanged -= OnHandStateChanged;
        character = null;
    }

    /// <summary>Makes the garment suit the wearer's new pose.</summary>
    public override void OnBodyStateChanged(CharacterBase charBase, CharacterState state)
    {
        RightLeg.Pose(isBent: IsWearerSitting);
        LeftLeg.Pose(isBent: IsWearerSitting);
        TorsoPart.Pose(isBent: IsWearerSitting, specialOnly: true); // the other layers keep their picture
        if (!_areClonesLocked) UpdateVisualClones();
    }

    /// <summary>Makes the sleeves suit the wearer's arms.</summary>
    public override void OnHandStateChanged(CharacterBase charBase, bool right, bool left)
    {
        RightArm.Pose(isBent: right);
        LeftArm.Pose(isBent: left);
        if (!_areClonesLocked) UpdateVisualClones();
    }

    /// <summary>Gives one layer on the wearer's torso other pictures. While nobody wears the garment, nothing happens.</summary>
    /// <param name="standing">The picture for a wearer who stands.</param>
    /// <param name="sitting">The picture for a wearer who sits.</param>
    public void SetTorsoSprites(int layerIndex, Sprite? standing, Sprite? sitting)
    {
        if (character == null || torso?.ElementAtOrDefault(layerIndex) is not { } layer) return;
        layer.spriteZeroAdult = standing;
        layer.spriteOneAdult = sitting;
        TorsoPart.Pose(isBent: IsWearerSitting);
    }

    /// <summary>
    /// Dyes all pictures of one channel. If somebody wears the garment, they have to put it on again to show the new colour.
    /// </summary>
    /// <param name="channel">An index of <see cref="tintChannels"/>. If there is no such channel, nothing happens.</param>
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

    /// <summary>Makes the wearer drop the garment.</summary>
    /// <param name="socket">The wearer's socket for clothes.</param>
    internal void TakeOff(Socket socket)
    {
        socket.TryToRemove(GameObject, drop: true);
        this.TossAside(socket);
    }

    /// <summary>Whether a person would have to take off something else to put on this garment.</summary>
    /// <param name="holder">Where the garment would go. Only a person's socket for clothes can give the answer yes.</param>
    internal bool WouldReplaceAnyIn(Component holder)
    {
        if (holder is not Socket socket || !socket.HasTag(SocketTagValues.CHARACTER_OUTFIT)) return false;
        return FindReplacedIn(socket).Any(other => !other.isPreview); // what is only tried on needn't be taken off
    }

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
        TorsoPart.Pose(isBent: IsWearerSitting);
        RightLeg.Pose(isBent: IsWearerSitting);
        LeftLeg.Pose(isBent: IsWearerSitting);
        RightArm.Pose(isBent: wearer.handRightFull);
        LeftArm.Pose(isBent: wearer.handLeftFull);
        UpdateVisualClones();
        UnlockAutoClonesUpdate(); // the copies for the last wearer may have been locked
    }

    /// <summary>
    /// Takes off what can't be worn together with this garment. If this one is only tried on, the others are hidden instead.
    /// </summary>
    private void ReplaceOthersIn(Socket socket)
    {
        _hidingGroups.Clear();
        foreach (Outfit other in FindReplacedIn(socket))
        {
            if (isPreview) _hidingGroups.Add(HidingGroup.AddTransformToHidingGroup(other.Transform, Transform));
            else if (!other.isPreview) other.TakeOff(socket);
        }
    }

    /// <summary>Finds the clothes in a socket that can't be worn together with this garment.</summary>
    private IEnumerable<Outfit> FindReplacedIn(Socket socket) => socket.GetComponentsBelow<Outfit>(includeInactive: true)
        .Where(other => other != this && IsWornInsteadOf(other));

    private bool IsWornInsteadOf(Outfit other)
    {
        if (CoversWholeBody) return true;
        return (isShirt && other.isShirt) || (isJacket && other.isJacket) || (isPants && other.isPants);
    }

    /// <summary>Finds the groups on a body that hide something while this garment is tried on.</summary>
    private IEnumerable<HidingGroup> FindHidingGroupsOn(CharacterBase wearer) =>
        wearer.GetComponentsBelow<HidingGroup>(includeInactive: true).Where(group => group.members.Contains(Transform));

    /// <summary>A picture of the folded garment.</summary>
    [Saved]
    public class TintedRenderer
    {
        public SpriteRenderer? renderer;
        public bool tintable = true; // unused, but saved
        public int channel = -1; // an index of tintChannels; -1 for a picture that isn't dyed
    }
}
