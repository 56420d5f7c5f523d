namespace Framework.Extensions;

/// <summary>A garment with a round belly, which shows on a grown woman only.</summary>
[Saved]
public class PregnantOutfit : Outfit
{
    public Transform pregnantTransform = null!; // the belly, among the layers of the torso
    public bool shouldHidePregnantState;

    private bool _isPregnantStateActive = true;

    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        base.Equip(characterBase, socket);
        HideBellyWhereOutOfPlace();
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
        HideBellyWhereOutOfPlace();
    }

    public override void UpdateVisualClones()
    {
        base.UpdateVisualClones();
        HideBellyWhereOutOfPlace();
    }

    public override void SetAllClonesState(bool active)
    {
        base.SetAllClonesState(active);
        HideBellyWhereOutOfPlace();
    }

    public bool IsPregnantStateActive() => _isPregnantStateActive;

    /// <summary>Shows the belly on anybody.</summary>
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

    private void HideBellyWhereOutOfPlace()
    {
        _isPregnantStateActive = true;
        bool suitsWearer =
            character.OrNone() is null or CharacterController { gender: CharacterGender.Female, age: CharacterAge.Adult };
        if (shouldHidePregnantState || !suitsWearer) ShowBelly(false);
    }

    private void ShowBelly(bool isShown)
    {
        if (pregnantTransform == null) return;
        foreach (SpriteRenderer clone in torsoClone ?? [])
        {
            if (clone != null && clone.Name == pregnantTransform.Name)
                clone.GameObject.IsActiveSelf = _isPregnantStateActive = isShown;
        }
    }
}
