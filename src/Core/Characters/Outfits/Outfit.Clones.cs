namespace Framework.Extensions;

// The copies of a garment's pictures on its wearer: they are made, lit, shown, hidden and destroyed here.
//
// A baby suit over a fish tail locks its copies. Then they are neither shown nor hidden when the wearer's pose changes, or when the garment
// is switched on or off. They are unlocked when the baby gets its legs back, and whenever the garment is put on.
public partial class Outfit
{
    /// <summary>Keeps the copies as they are: shown or hidden.</summary>
    public void LockAutoClonesUpdate() => _areClonesLocked = true;

    public void UnlockAutoClonesUpdate() => _areClonesLocked = false;

    /// <summary>Hides the sleeves of a shirt below those of a jacket, or shows them again.</summary>
    /// <param name="isWorn">Whether this garment is worn now. False if it is being taken off.</param>
    public virtual void SetShirtsAndJacketsState(bool isWorn)
    {
        if (character == null || !(isShirt || isJacket) || character.socketData.outfit == null) return;
        foreach (SocketHandlerBase worn in character.socketData.outfit.Elements)
        {
            if (worn.OrNone()?.GetComponent<Outfit>() is not { } other || other == this) continue;
            if (CoversSleevesOf(other)) other.ShowSleeves(!isWorn);
            if (other.CoversSleevesOf(this)) ShowSleeves(!isWorn);
        }
    }

    /// <summary>Shows or hides some of the copies.</summary>
    public virtual void SetSpecificClonesState(SpriteRenderer[]? renderers, bool active) =>
        new OutfitPart(layers: null, renderers).Show(active);

    /// <summary>
    /// Shows a jacket on the torso and the arms, and trousers on the torso and the legs. A shirt or a dress stays as it is, because a
    /// jacket may hide its sleeves.
    /// </summary>
    public virtual void UpdateVisualClones()
    {
        if (isShirt) return;
        bool onArms = isJacket || CoversWholeBody;
        bool onLegs = isPants || CoversWholeBody;
        TorsoPart.Show(true);
        RightArm.Show(onArms);
        LeftArm.Show(onArms);
        RightLeg.Show(onLegs);
        LeftLeg.Show(onLegs);
    }

    /// <summary>Copies the pictures for each part of the body onto that part. Without a wearer, nothing happens.</summary>
    public virtual void CloneAllSprites()
    {
        if (character == null) return;
        _flatLightCloneTargetIndexes = null;

        // Lamps measure how far away the socket is. If they measured to each garment, they would light the wearer's clothes differently.
        _lightReceiver.OrNone()?.pivotOffset = -Transform.LocalXY;

        torsoClone = CloneAndLight(TorsoPart, character.outfitData.torso);
        armRightClone = CloneAndLight(RightArm, character.outfitData.armRight);
        armLeftClone = CloneAndLight(LeftArm, character.outfitData.armLeft);
        legRightClone = CloneAndLight(RightLeg, character.outfitData.legRight);
        legLeftClone = CloneAndLight(LeftLeg, character.outfitData.legLeft);
        _lightReceiver.OrNone()?.Refresh();
    }

    /// <summary>Shows or hides all copies, unless they are locked.</summary>
    public virtual void SetAllClonesState(bool active)
    {
        if (_areClonesLocked) return;
        foreach (OutfitPart part in Parts) part.Show(active);
        if (active) SetShirtsAndJacketsState(isWorn: true);
    }

    private bool CoversSleevesOf(Outfit other) => isJacket && jacketHasSleeves && other.isShirt && other.shirtHasSleeves;

    private void ShowSleeves(bool areShown)
    {
        SetSpecificClonesState(armRightClone, areShown);
        SetSpecificClonesState(armLeftClone, areShown);
    }

    /// <summary>
    /// Copies the pictures for one part of the body. Though the copies are parts of the wearer, the garment's own light receiver lights
    /// them: that of the wearer knows only the wearer's own pictures.
    /// </summary>
    /// <returns>The copies, or null if there is nothing to copy or no part to copy it to.</returns>
    private SpriteRenderer[]? CloneAndLight(OutfitPart part, Transform? bodyPart)
    {
        SpriteRenderer[]? clones = part.CloneOnto(bodyPart, character!.state, this);
        if (clones is null || _lightReceiver == null) return clones;
        List<SpriteRenderer> sources = part.Source!.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        Color[] colors = [.. sources.Select(source => source.GetUnlitColor())];
        _flatLightCloneTargetIndexes = _lightReceiver.AddTargets(clones, colors, supressErrors: true);
        return clones;
    }

    private void RemoveClones()
    {
        _flatLightCloneTargetIndexes = null;
        _lightReceiver.OrNone()?.pivotOffset = default;
        foreach (OutfitPart part in Parts)
        {
            _lightReceiver.OrNone()?.RemoveTargets(part.Clones, supressErrors: true);
            part.DestroyClones();
        }
        torsoClone = null;
        armRightClone = null;
        armLeftClone = null;
        legRightClone = null;
        legLeftClone = null;
    }
}
