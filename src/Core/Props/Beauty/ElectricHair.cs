using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A rug so fluffy that the hair of whoever stands on it stands on end. It lies down again before every save.</summary>
[Saved]
public class ElectricHair : Charged
{
    public GameObject staticHairNew = null!;
    // From the chin.
    public Vector2 staticHairOffset = new(0, 0.56f);
    public Vector2 babyStaticHairOffset = new(0, 0.45f);
    public DataHolderBool isOnDHB = null!; // charged while that holds false

    private readonly Dictionary<CharacterController, Action> _frizzled = []; // with what stops listening to them

    protected override DataHolderBool Switch => isOnDHB;

    protected override void Start()
    {
        base.Start();
        BeforeSave(SmoothEverybody);
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (isVisible && IsCharged && contact.Collider.GetComponent<CharacterController>() is { } person) MakeHairStaticNew(person);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        if (isVisible && IsCharged && contact.Collider.OrNone()?.GetComponent<CharacterController>() is { } person
            && person.Transform.Parent != Transform) MakeHairNormalNew(person);
    }

    public void TurnOn()
    {
        if (IsCharged) ForceTurnOn();
    }

    /// <summary>Even while it is not charged.</summary>
    public void ForceTurnOn()
    {
        foreach (CharacterController person in PeopleOnIt) MakeHairStaticNew(person);
    }

    public void TurnOff()
    {
        foreach (CharacterController person in PeopleOnIt) MakeHairNormalNew(person);
    }

    public void MakeHairStaticNew(CharacterController character)
    {
        if (OwnHairs(character).Count > 1) return;
        if (character.FindOwn<CharacterHair>() is not { GameObject.IsActiveInHierarchy: true } hair) return;

        Transform head = hair.Transform.Parent!;
        Vector2 offset = character.age == CharacterAge.Baby ? babyStaticHairOffset : staticHairOffset;
        GameObject frizz = Clone(staticHairNew, head.Position + offset.WithZ(0), Quaternion.Identity, head);
        frizz.HideFlags = NEVER_SAVE;
        frizz.GetComponent<CharacterHair>()?.SetColor(hair.GetColor(), 0);
        hair.GameObject.IsActiveSelf = false;
        ListenTo(character);
    }

    public void MakeHairNormalNew(CharacterController character)
    {
        if (_frizzled.Remove(character, out Action? stopListening)) stopListening();
        List<CharacterHair> hairs = OwnHairs(character);
        if (hairs.Count < 2) return;
        foreach (CharacterHair hair in hairs)
        {
            if (hair.GameObject.HideFlags == NEVER_SAVE) DestroyNow(hair.GameObject);
            else if (hair.GetComponent<HidingGroup>() is { } hood) hood.Refresh();
            else hair.GameObject.IsActiveSelf = true;
        }
    }

    protected override void ChangeEverybody() => TurnOn();

    protected override void ChangeEverybodyBack() => TurnOff();

    private static List<CharacterHair> OwnHairs(CharacterController character) =>
        character.GetComponentsBelow<CharacterHair>(includeInactive: true)
            .FindAll(hair => hair.GetComponentAbove<CharacterController>(includeInactive: true) == character);

    private void SmoothEverybody()
    {
        foreach (CharacterController person in _frizzled.Keys.ToList())
        {
            if (person != null) MakeHairNormalNew(person);
            else _frizzled.Remove(person!);
        }
    }

    // A hat presses it flat, and a hood could not hide both.
    private void ListenTo(CharacterController character)
    {
        _frizzled[character] = WhenCarried(character.GetComponent<Draggable>(), () => MakeHairNormalNew(character))
            + WhenReceived(character.socketData.hat, _ => MakeHairNormalNew(character))
            + WhenReceived(character.socketData.wig, _ => MakeHairNormalNew(character));
    }
}
