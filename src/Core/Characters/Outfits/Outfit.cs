namespace Framework.Extensions;

/// <summary>A garment that lies folded, and on a person becomes copies of its pictures, posed with the body.</summary>
[Saved]
public partial class Outfit : OutfitBase
{
    // A part's first layer is the parent of its others, which follow in tree order.
    public OutfitSpriteLayer[]? torso;
    public OutfitSpriteLayer[]? armRight;
    public OutfitSpriteLayer[]? armLeft;
    public OutfitSpriteLayer[]? legRight;
    public OutfitSpriteLayer[]? legLeft;
    public SpriteRenderer[]? torsoClone;
    public SpriteRenderer[]? armRightClone;
    public SpriteRenderer[]? armLeftClone;
    public SpriteRenderer[]? legRightClone;
    public SpriteRenderer[]? legLeftClone;
    public TintedRenderer[] folded = [];
    public Color[] tintChannels = [];
    public Transform? foldedParent;
    public Transform? spriteSetsParent; // holds the layers, and is never seen
    [Saved] private int[]? _flatLightCloneTargetIndexes; // only the save format asks for it

    private readonly List<HidingGroup> _hidingGroups = [];
    private bool _updateOutfitClones = true;
    private FlatLightReceiver? _flReceiver;

    private OutfitPart TorsoPart => new(torso, null, torsoClone);

    private OutfitPart RightArm => new(armRight, null, armRightClone);

    private OutfitPart LeftArm => new(armLeft, mirrorArms ? armRight : null, armLeftClone);

    private OutfitPart RightLeg => new(legRight, null, legRightClone);

    private OutfitPart LeftLeg => new(legLeft, mirrorLegs ? legRight : null, legLeftClone);

    private OutfitPart[] Parts => [TorsoPart, RightArm, LeftArm, RightLeg, LeftLeg];

    private bool WearerSits => character != null && character.state.IsSeated();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (OutfitSpriteLayer? layer in Parts.SelectMany(part => part.Layers ?? [])) layer?.Init();
        if (spriteSetsParent != null) spriteSetsParent.GameObject.IsActiveSelf = false;
        else Debug.LogWarning($"Sprite Sets Parent not set for Outfit <b>{Name}</b>!", this);
        if (character != null) Follow(character);
        if (character != null && isPreview) _hidingGroups.AddRange(GroupsThatItHides(character));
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

    /// <param name="socket">None means the person's own for clothes; in any other kind of socket it stays folded.</param>
    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        if (characterBase == null) return;
        socket = socket.OrNone() ?? characterBase.socketData.outfit;
        if (socket == null || !socket.HasTag(SocketTagValues.CHARACTER_OUTFIT)) return;
        if (character != null) Unequip(); // or its first copies would stay on for good

        Follow(characterBase);
        Owner?.Transform.LocalPosition = default;
        CloneAllSprites();
        if (character is CharacterMannequin)
            MannequinFit.Fit(this, [.. torsoClone ?? [], .. legRightClone ?? [], .. legLeftClone ?? []]);
        if (foldedParent == null) Debug.LogWarning($"Folded Parent not set for Outift <b> {Name}</b>.", this);
        ShowFolded(false);

        LockAutoClonesUpdate();
        TorsoPart.Pose(WearerSits);
        OnBodyStateChanged(characterBase, characterBase.state);
        OnHandStateChanged(characterBase, characterBase.handRightFull, characterBase.handLeftFull);
        UpdateVisualClones();
        UnlockAutoClonesUpdate();

        ReplaceOthersIn(socket);
        SetShirtsAndJacketsState(true);
    }

    public override void Unequip()
    {
        if (character is CharacterMannequin) MannequinFit.Restore(this);
        UnlightClones();
        foreach (OutfitPart part in Parts) part.DestroyClones();
        torsoClone = armRightClone = armLeftClone = legRightClone = legLeftClone = null;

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
        RightLeg.Pose(WearerSits);
        LeftLeg.Pose(WearerSits);
        TorsoPart.Pose(WearerSits, specialOnly: true);
        if (_updateOutfitClones) UpdateVisualClones();
    }

    public override void OnHandStateChanged(CharacterBase charBase, bool right, bool left)
    {
        RightArm.Pose(right);
        LeftArm.Pose(left);
        if (_updateOutfitClones) UpdateVisualClones();
    }

    /// <summary>While it is worn, gives one layer of the torso other pictures.</summary>
    public void SetTorsoSprites(int layerIndex, Sprite? firstSprite, Sprite? secondSprite)
    {
        if (character == null || torso?.ElementAtOrDefault(layerIndex) is not { } layer) return;
        layer.spriteZeroAdult = firstSprite;
        layer.spriteOneAdult = secondSprite;
        TorsoPart.Pose(WearerSits);
    }

    /// <summary>Dyes one channel; on a wearer that shows when it is next put on.</summary>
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

    /// <summary>Whether it is of one of the kinds that are asked for.</summary>
    internal bool IsAnyOf(bool shirt, bool jacket, bool pants, bool baby) =>
        (shirt && isShirt) || (jacket && isJacket) || (pants && isPants) || (baby && this is BabyOutfit);

    private IEnumerable<HidingGroup> GroupsThatItHides(CharacterBase wearer) =>
        wearer.GetComponentsBelow<HidingGroup>(includeInactive: true).Where(group => group.members.Contains(Transform));

    private void Follow(CharacterBase wearer)
    {
        character = wearer;
        wearer.onBodyStateChanged += OnBodyStateChanged;
        wearer.onHandsStateChanged += OnHandStateChanged;
    }

    private void ShowFolded(bool isFolded)
    {
        foldedParent.OrNone()?.GameObject.IsActiveSelf = isFolded;
        Owner?.draggableCollider.OrNone()?.IsEnabled = isFolded;
    }

    internal void TakeOff(Socket socket)
    {
        socket.TryToRemove(GameObject, drop: true);
        this.TossAside(socket);
    }

    /// <summary>Whether somebody would have to take something off for it.</summary>
    internal bool WouldReplaceAnyIn(Component holder) => holder is Socket socket
        && socket.HasTag(SocketTagValues.CHARACTER_OUTFIT) && OthersOfItsKindIn(socket).Any(other => !other.isPreview);

    private IEnumerable<Outfit> OthersOfItsKindIn(Socket socket) => socket.GetComponentsBelow<Outfit>(includeInactive: true)
        .Where(other => other != this && (this is BabyOutfit || other.IsAnyOf(isShirt, isJacket, isPants, baby: false)));

    private void ReplaceOthersIn(Socket socket)
    {
        _hidingGroups.Clear();
        foreach (Outfit other in OthersOfItsKindIn(socket))
        {
            if (isPreview) _hidingGroups.Add(HidingGroup.AddTransformToHidingGroup(other.Transform, Transform));
            else if (!other.isPreview) other.TakeOff(socket);
        }
    }

    /// <summary>A picture of the folded garment.</summary>
    [Saved]
    public class TintedRenderer
    {
        public SpriteRenderer? renderer;
        public bool tintable = true; // only the save format asks for it
        public int channel = -1;
    }
}
