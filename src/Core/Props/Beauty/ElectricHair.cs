using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A fluffy rug that makes people's hair stand on end. Their own hair is hidden while they stand on the rug, and a copy of a frizzy hair is
/// shown in its place. Before every save, they get their own hair back.
/// </summary>
[Saved]
public class ElectricHair : ChargedGround
{
    public GameObject staticHairNew = null!; // a template of the frizzy hair
    public Vector2 staticHairOffset = new(0, 0.56f); // units from the chin to the pivot of the frizzy hair
    public Vector2 babyStaticHairOffset = new(0, 0.45f); // for babies: units from the chin to the pivot of the frizzy hair
    public DataHolderBool isOnDHB = null!; // despite its name, this holds true while the rug is switched off

    // Everybody whose hair stands on end, each with the action that stops listening to them: see ListenTo.
    private readonly Dictionary<CharacterController, Action> _frizzyPeople = [];

    protected override DataHolderBool OffFlag => isOnDHB;

    protected override void Start()
    {
        base.Start();
        BeforeSave(SmoothEverybody);
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (!isVisible || !IsCharged) return;
        if (contact.Collider.GetComponent<CharacterController>() is { } person) MakeHairStaticNew(person);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        if (!isVisible || !IsCharged) return;
        if (contact.Collider.OrNone()?.GetComponent<CharacterController>() is not { } person) return;
        bool standsOnRug = person.Transform.Parent == Transform; // the contact can end for a moment while they stand there
        if (!standsOnRug) MakeHairNormalNew(person);
    }

    /// <summary>Makes everybody's hair on the rug stand on end, if the rug is charged.</summary>
    public void TurnOn()
    {
        if (IsCharged) ForceTurnOn();
    }

    /// <summary>Makes everybody's hair on the rug stand on end, even if the rug is not charged.</summary>
    public void ForceTurnOn()
    {
        foreach (CharacterController person in FindPeople()) MakeHairStaticNew(person);
    }

    /// <summary>Gives everybody on the rug their own hair back.</summary>
    public void TurnOff()
    {
        foreach (CharacterController person in FindPeople()) MakeHairNormalNew(person);
    }

    /// <summary>Makes a person's hair stand on end. Nothing happens if it does already, or if they have no hair or wear a hood.</summary>
    public void MakeHairStaticNew(CharacterController character)
    {
        if (FindHairs(character).Exists(IsFrizz)) return;
        if (character.FindOwn<CharacterHair>() is not { GameObject.IsActiveInHierarchy: true } hair) return;

        Transform head = hair.Transform.Parent!;
        Vector2 offset = character.age == CharacterAge.Baby ? babyStaticHairOffset : staticHairOffset;
        GameObject frizz = Clone(staticHairNew, head.Position + offset.WithZ(0), Quaternion.Identity, head);
        frizz.HideFlags = NEVER_SAVE;
        frizz.GetComponent<CharacterHair>()?.SetColor(hair.GetColor(), duration: 0);
        hair.GameObject.IsActiveSelf = false;
        ListenTo(character);
    }

    /// <summary>Gives a person their own hair back. Nothing happens if they have it already.</summary>
    public void MakeHairNormalNew(CharacterController character)
    {
        if (_frizzyPeople.Remove(character, out Action? stopListening)) stopListening();
        List<CharacterHair> hairs = FindHairs(character);
        if (!hairs.Exists(IsFrizz)) return;
        foreach (CharacterHair hair in hairs)
        {
            if (IsFrizz(hair)) DestroyNow(hair.GameObject);
            else if (hair.GetComponent<HidingGroup>() is { } cover) cover.Refresh(); // if they wear a hood, their hair stays hidden
            else hair.GameObject.IsActiveSelf = true;
        }
    }

    protected override void ChangeEverybody() => TurnOn();

    protected override void ChangeEverybodyBack() => TurnOff();

    /// <summary>Whether hair is the copy that a rug has put onto a head, and not the person's own. Only the copy is never saved.</summary>
    private static bool IsFrizz(CharacterHair hair) => hair.GameObject.HideFlags == NEVER_SAVE;

    /// <summary>Finds a person's own hair and the frizzy one, but not the hair of a baby on their arm.</summary>
    private static List<CharacterHair> FindHairs(CharacterController character) =>
        character.GetComponentsBelow<CharacterHair>(includeInactive: true)
            .FindAll(hair => hair.GetComponentAbove<CharacterController>(includeInactive: true) == character);

    private void SmoothEverybody()
    {
        foreach (CharacterController person in _frizzyPeople.Keys.ToList())
        {
            if (person != null) MakeHairNormalNew(person);
            else _frizzyPeople.Remove(person!); // they were destroyed
        }
    }

    /// <summary>Smooths a person's hair as soon as they are carried off, or get a hat or a hood.</summary>
    private void ListenTo(CharacterController character)
    {
        Action stopListening = WhileCarried(character.GetComponent<Draggable>(), () => MakeHairNormalNew(character));
        stopListening += WhenReceived(character.socketData.hat, _ => MakeHairNormalNew(character));
        stopListening += WhenReceived(character.socketData.wig, _ => MakeHairNormalNew(character));
        _frizzyPeople[character] = stopListening;
    }
}
