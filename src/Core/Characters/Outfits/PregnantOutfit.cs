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

    private bool _isBellyShown = true;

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
        _isBellyShown = true;
        SetAllClonesState(true);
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

    /// <summary>Whether the belly is shown.</summary>
    public bool IsPregnantStateActive() => _isBellyShown;

    /// <summary>Shows the belly, whoever the wearer is. On anybody but a woman, it is hidden again at their next change of pose.</summary>
    public void ShowPregnantState()
    {
        ShowBelly(true);
        shouldHidePregnantState = false;
    }

    /// <summary>Hides the belly until the dress is taken off or <see cref="ShowPregnantState"/> is called.</summary>
    public void HidePregnantState()
    {
        ShowBelly(false);
        shouldHidePregnantState = true;
    }

    private void HideBellyIfNeeded()
    {
        _isBellyShown = true; // like all copies of the dress, until it is hidden below
        CharacterBase? wearer = character.OrNone();
        bool isWoman = wearer is CharacterController { gender: CharacterGender.Female, age: CharacterAge.Adult };
        bool isWornByOthers = wearer is not null && !isWoman;
        if (shouldHidePregnantState || isWornByOthers) ShowBelly(false);
    }

    private void ShowBelly(bool isShown)
    {
        if (pregnantTransform == null) return;
        foreach (SpriteRenderer clone in torsoClone ?? [])
        {
            if (clone == null || clone.Name != pregnantTransform.Name) continue;
            clone.GameObject.IsActiveSelf = isShown;
            _isBellyShown = isShown;
        }
    }
}
