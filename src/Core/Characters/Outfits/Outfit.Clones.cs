namespace Framework.Extensions;

// The copies on the wearer: making them, lighting them, and which of them show.
public partial class Outfit
{
    public void LockAutoClonesUpdate() => _updateOutfitClones = false;

    public void UnlockAutoClonesUpdate() => _updateOutfitClones = true;

    /// <summary>Hides the sleeves of a shirt under those of a jacket, or shows them again.</summary>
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
        new OutfitPart(null, null, renderers).Show(active);

    /// <summary>A jacket shows on torso and arms, pants on torso and legs; a shirt shows whatever it has.</summary>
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

    // The copies hang on the wearer, whose receiver does not know them: the garment's own lights them, shown or not.
    private SpriteRenderer[]? CloneAndLight(OutfitPart part, Transform? bodyPart)
    {
        SpriteRenderer[]? clones = part.CloneOnto(bodyPart, character!.state, this);
        if (clones is null || _flReceiver == null) return clones;
        List<SpriteRenderer> sources = part.Source!.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        Color[] colors = [.. sources.Select(it => it.GetUnlitColor())];
        _flReceiver.pivotOffset = -Transform.LocalXY;
        _flatLightCloneTargetIndexes = _flReceiver.AddTargets(clones, colors, suppressErrors: true);
        return clones;
    }

    // By the renderers: the indexes are only those of the last part, and a load may shift them.
    private void UnlightClones()
    {
        _flatLightCloneTargetIndexes = null;
        if (_flReceiver == null) return;
        _flReceiver.pivotOffset = default;
        foreach (OutfitPart part in Parts) _flReceiver.RemoveTargets(part.Clones, suppressErrors: true);
    }
}
