namespace Framework.Extensions;

/// <summary>
/// A dress with the round belly of a pregnant woman. On anybody but a woman, the belly is hidden. The base class shows and hides all copies
/// of the dress alike, so the belly is hidden again after each such change.
/// </summary>
[Saved]
public class PregnantOutfit : Outfit
{
    public Transform pregnantTransform = null!; // the belly's layer; its copy on the wearer has the same name
    public bool shouldHidePregnantState; // the belly is hidden even on a woman, until the dress is taken off

    /// <summary>The copy of the belly on the wearer. Null while nobody wears the dress.</summary>
    private SpriteRenderer? Belly => pregnantTransform == null
        ? null
        : Array.Find(torsoClone ?? [], clone => clone != null && clone.Name == pregnantTransform.Name);

    /// <inheritdoc/>
    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        base.Equip(characterBase, socket);
        HideBellyIfNeeded();
    }

    /// <inheritdoc/>
    public override void Unequip()
    {
        base.Unequip();
        shouldHidePregnantState = false;
    }

    /// <inheritdoc/>
    public override void SetSpecificClonesState(SpriteRenderer[]? renderers, bool active)
    {
        base.SetSpecificClonesState(renderers, active);
        HideBellyIfNeeded();
    }

    /// <inheritdoc/>
    public override void UpdateVisualClones()
    {
        base.UpdateVisualClones();
        HideBellyIfNeeded();
    }

    /// <inheritdoc/>
    public override void SetAllClonesState(bool active)
    {
        base.SetAllClonesState(active);
        HideBellyIfNeeded();
    }

    /// <summary>Whether the belly is shown. This is also true while nobody wears the dress.</summary>
    public bool IsPregnantStateActive() => Belly is null or { GameObject.IsActiveSelf: true };

    /// <summary>Shows the belly, whoever the wearer is. On anybody but a woman, it is hidden again at their next change of pose.</summary>
    public void ShowPregnantState()
    {
        shouldHidePregnantState = false;
        Belly?.GameObject.IsActiveSelf = true;
    }

    /// <summary>Hides the belly until the dress is taken off or <see cref="ShowPregnantState"/> is called.</summary>
    public void HidePregnantState()
    {
        shouldHidePregnantState = true;
        Belly?.GameObject.IsActiveSelf = false;
    }

    private void HideBellyIfNeeded()
    {
        bool isWornByWoman = character.OrNone() is CharacterController { gender: CharacterGender.Female, age: CharacterAge.Adult };
        if (shouldHidePregnantState || !isWornByWoman) Belly?.GameObject.IsActiveSelf = false;
    }
}
