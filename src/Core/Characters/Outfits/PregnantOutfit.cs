namespace Framework.Extensions;

/// <summary>A dress with the round belly of a pregnant woman. On anybody but a woman, the belly is hidden.</summary>
[Saved]
public class PregnantOutfit : Outfit
{
    public Transform pregnantTransform = null!; // the belly's layer; its copy on the wearer has the same name
    public bool shouldHidePregnantState; // the belly is hidden even on a woman, until the dress is taken off

    private bool _isPregnantStateActive = true;

    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        base.Equip(characterBase, socket);
        HideBellyIfNeeded();
    }

    public override void Unequip()
    {
        base.Unequip();
        shouldHidePregnantState = false;
        _isPregnantStateActive = true;
        SetAllClonesState(true);
    }

    public override void SetSpecificClonesState(SpriteRenderer[]? renderers, bool active)
    {
        base.SetSpecificClonesState(renderers, active);
        HideBellyIfNeeded();
    }

    public override void UpdateVisualClones()
    {
        base.UpdateVisualClones();
        HideBellyIfNeeded();
    }

    public override void SetAllClonesState(bool active)
    {
        base.SetAllClonesState(active);
        HideBellyIfNeeded();
    }

    public bool IsPregnantStateActive() => _isPregnantStateActive;

    /// <summary>Shows the belly, whoever the wearer is.</summary>
    public void ShowPregnantState()
    {
        ShowBelly(true);
        shouldHidePregnantState = false;
    }

    public void HidePregnantState()
    {
        ShowBelly(false);
        shouldHidePregnantState = true;
    }

    private void HideBellyIfNeeded()
    {
        _isPregnantStateActive = true;
        CharacterBase? wearer = character.OrNone();
        bool isWoman = wearer is CharacterController { gender: CharacterGender.Female, age: CharacterAge.Adult };
        if (shouldHidePregnantState || (wearer is not null && !isWoman)) ShowBelly(false);
    }

    private void ShowBelly(bool isShown)
    {
        if (pregnantTransform == null) return;
        foreach (SpriteRenderer clone in torsoClone ?? [])
        {
            if (clone == null || clone.Name != pregnantTransform.Name) continue;
            clone.GameObject.IsActiveSelf = isShown;
            _isPregnantStateActive = isShown;
        }
    }
}
