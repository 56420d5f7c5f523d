namespace Framework.Extensions;

// The copies of a garment's pictures on its wearer. They are made and lit here, and shown and hidden.
public partial class Outfit
{
    /// <summary>Keeps a change of pose from showing or hiding copies, until <see cref="UnlockAutoClonesUpdate"/> is called.</summary>
    public void LockAutoClonesUpdate() => _updateOutfitClones = false;

    public void UnlockAutoClonesUpdate() => _updateOutfitClones = true;

    /// <summary>Hides the sleeves of a shirt below those of a jacket, or shows them again.</summary>
    /// <param name="active">Whether this garment is worn now. False if it is being taken off.</param>
    public virtual void SetShirtsAndJacketsState(bool active)
    {
        if (character == null || !(isShirt || isJacket) || character.socketData.outfit == null) return;
        foreach (SocketHandlerBase worn in character.socketData.outfit.Elements)
        {
            if (worn.OrNone()?.GetComponent<Outfit>() is not { } other || other == this) continue;
            if (CoversSleevesOf(other)) other.ShowSleeves(!active);
            if (other.CoversSleevesOf(this)) ShowSleeves(!active);
        }
    }

    public virtual void SetSpecificClonesState(SpriteRenderer[]? renderers, bool active) =>
        new OutfitPart(Layers: null, Mirror: null, Clones: renderers).Show(active);

    /// <summary>
    /// Shows a jacket on the torso and the arms, and trousers on the torso and the legs. A shirt stays as it is, because a jacket may hide
    /// its sleeves.
    /// </summary>
    public virtual void UpdateVisualClones()
    {
        if (isShirt) return;
        bool onArms = isJacket || this is BabyOutfit;
        bool onLegs = isPants || this is BabyOutfit;
        TorsoPart.Show(true);
        RightArm.Show(onArms);
        LeftArm.Show(onArms);
        RightLeg.Show(onLegs);
        LeftLeg.Show(onLegs);
    }

    public virtual void CloneAllSprites()
    {
        if (character == null) return;
        _flatLightCloneTargetIndexes = null;
        torsoClone = CloneAndLight(TorsoPart, character.outfitData.torso);
        armRightClone = CloneAndLight(RightArm, character.outfitData.armRight);
        armLeftClone = CloneAndLight(LeftArm, character.outfitData.armLeft);
        legRightClone = CloneAndLight(RightLeg, character.outfitData.legRight);
        legLeftClone = CloneAndLight(LeftLeg, character.outfitData.legLeft);
        _flReceiver.OrNone()?.Refresh();
    }

    public virtual void SetAllClonesState(bool active)
    {
        if (!_updateOutfitClones) return;
        foreach (OutfitPart part in Parts) part.Show(active);
        if (active) SetShirtsAndJacketsState(true);
    }

    private bool CoversSleevesOf(Outfit other) => isJacket && jacketHasSleeves && other.isShirt && other.shirtHasSleeves;

    private void ShowSleeves(bool areShown)
    {
        SetSpecificClonesState(armRightClone, areShown);
        SetSpecificClonesState(armLeftClone, areShown);
    }

    /// <summary>
    /// Copies the pictures for one part of the body. Though the copies are parts of the wearer, the garment's own receiver lights them,
    /// because the wearer's doesn't know them.
    /// </summary>
    private SpriteRenderer[]? CloneAndLight(OutfitPart part, Transform? bodyPart)
    {
        SpriteRenderer[]? clones = part.CloneOnto(bodyPart, character!.state, this);
        if (clones is null || _flReceiver == null) return clones;
        List<SpriteRenderer> sources = part.Source!.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        Color[] colors = [.. sources.Select(source => source.GetUnlitColor())];
        _flReceiver.pivotOffset = -Transform.LocalXY;
        _flatLightCloneTargetIndexes = _flReceiver.AddTargets(clones, colors, suppressErrors: true);
        return clones;
    }

    private void UnlightClones()
    {
        _flatLightCloneTargetIndexes = null; // these are of no use here: they are those of one part only, and may change with a load
        if (_flReceiver == null) return;
        _flReceiver.pivotOffset = default;
        foreach (OutfitPart part in Parts) _flReceiver.RemoveTargets(part.Clones, suppressErrors: true);
    }
}
