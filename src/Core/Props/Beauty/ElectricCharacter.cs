using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A live fence: who lands on it is swapped for a frizzled double, and is back as soon as a finger touches that. No double is
/// ever saved, and nobody is ever saved away.
/// </summary>
[Saved]
public class ElectricCharacter : Charged
{
    private const float WINGS = 20; // units
    private const float LIFT = 0.5f; // units
    private const string YETI = "Yeti";

    private static readonly Vector3 _startled = new(-0.1f, 0.1f, 0);

    public DataHolderBool isOnDHB = null!; // live while that holds false
    public GameObject[] electricCharacters = []; // woman, man, and so on down to the babies
    public Socket? socketToMoveCharactersTo; // only the save format asks for it
    public KeyTag? kTag; // the doubles carry it
    public ActionAudioControl? zapSound;

    private readonly Dictionary<GameObject, CharacterController> charactersDictionary = []; // by their doubles

    private static List<LumaretGlisk> Companions => Scenes.FindComponents<LumaretGlisk>(includeInactive: true);

    protected override DataHolderBool Switch => isOnDHB;

    protected override void Start()
    {
        base.Start();
        BeforeSave(ChangeEverybodyBack);
        BeforeFetching(ChangeBack);
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (isVisible && contact.Collider.GetComponent<CharacterController>() is { } person) StartRoutine(IE_Shock(person));
    }

    // A double that has landed no longer counts as touching, and is to stay: only one in hand is pulled off.
    protected override void WhenUntouched(Contact2D contact)
    {
        if (!isVisible || !IsCharged || contact.Collider.OrNone()?.GameObject is not { } left) return;
        if (left.GetComponent<DataHolderKeyTag>()?.values.Contains(kTag!) == true && left.GetComponent<Draggable>() is { IsInHand: true })
            ChangeBackToNormalCharacter(left, switchInput: true);
    }

    /// <summary>Shocks all who stand on it.</summary>
    public void TurnOnFeature()
    {
        if (!IsCharged) return;
        foreach (CharacterController person in PeopleOnIt) ChangeToElectricCharacter(person);
    }

    /// <param name="switchInput">Whether fingers on the doubles get the people.</param>
    public void TurnOffFeature(bool switchInput)
    {
        foreach (GameObject shocked in charactersDictionary.Keys.ToList()) ChangeBackToNormalCharacter(shocked, switchInput);
    }

    public void ChangeToElectricCharacter(CharacterController character)
    {
        // Who is under a finger, or floats, would be pulled out of the wings by that, and be there twice.
        if (character.GetComponent<Draggable>() is not { IsInHand: false, draggableRigidbody2D.IsSimulated: true } body) return;
        if (charactersDictionary.ContainsValue(character)) return;
        if (electricCharacters.ElementAtOrDefault(GetCharacterType(character)) is not { } template) return;

        if (character.Name.Contains(YETI) && character.age != CharacterAge.Baby)
            character.Transform.Position += LIFT * character.Transform.Up;
        zapSound.OrNone()?.Execute();

        GameObject shocked = Clone(template, character.Transform.Position + _startled, Quaternion.Identity);
        shocked.HideFlags = NEVER_SAVE;
        shocked.GetComponentBelow<Draggable>()?.onPointerDown += _ => ChangeBackToNormalCharacter(shocked, switchInput: true);
        charactersDictionary[shocked] = character;

        body.EndFall();
        body.Rest();
        character.SetNullParent();
        // Above their double: the strip of people offers all who are beside the view, and they would be there twice.
        character.Transform.Position = new Vector3(character.Transform.X, WINGS, 0);
        character.SetMenuActive(false);
        StartRoutine(IE_KeepCompanionInSight(shocked, character));
    }

    /// <param name="electricCharacter">Any but one of its doubles is left as it is.</param>
    /// <param name="switchInput">The finger on the double gets the person. If not, they fall back onto it.</param>
    public void ChangeBackToNormalCharacter(GameObject electricCharacter, bool switchInput)
    {
        if (!charactersDictionary.Remove(electricCharacter, out CharacterController? character)) return;
        Draggable? shocked = electricCharacter.OrNone()?.GetComponentBelow<Draggable>();
        if (character.OrNone()?.GetComponent<Draggable>() is { } person)
        {
            Vector3 place = shocked?.Transform.Position ?? Transform.Position;
            character.Transform.Position = place + LIFT * Vector3.UnitY;
            if (!switchInput) character.SetParent(this);
            character.Transform.X -= _startled.X; // or they would creep off it, a little with each shock
            if (switchInput && shocked is not null) ManagerRunner.Find<InputManager>()?.SwitchInput(shocked, person, place);
            person.BeginFall();
            character.SetMenuActive(true);
            Companions.ForEach(fairy => fairy.StopWaitingFor(character));
        }
        Destroy(electricCharacter);
    }

    /// <summary>The place among the doubles.</summary>
    public int GetCharacterType(CharacterController character) =>
        2 * (int)character.age + (character.gender == CharacterGender.Male ? 1 : 0);

    protected override void ChangeEverybody() => TurnOnFeature();

    protected override void ChangeEverybodyBack() => TurnOffFeature(switchInput: false);

    private void ChangeBack(CharacterController character)
    {
        if (charactersDictionary.FirstOrDefault(swap => swap.Value == character) is { Key: { } shocked })
            ChangeBackToNormalCharacter(shocked, switchInput: false);
    }

    // At a room's start, she joins them only after this.
    private IEnumerator IE_KeepCompanionInSight(GameObject shocked, CharacterController character)
    {
        yield return Wait.EndOfFrame;
        if (charactersDictionary.ContainsKey(shocked))
            Companions.ForEach(fairy => fairy.WaitFor(character, shocked.Transform.Position - character.Transform.Position));
    }

    // Only once the landing is over: until then, the one who fell is still told of it.
    private IEnumerator IE_Shock(CharacterController person)
    {
        yield return Wait.EndOfFrame;
        while (IsRoomLoading || person.OrNone()?.GetComponent<Draggable>() is { IsInHand: true, WasDragged: false })
            yield return Wait.NextFrame;
        if (person == null || person.Transform.Parent != Transform) yield break;
        person.DiscardElementsFromHands(discardLeft: true, discardRight: true);
        if (IsCharged) ChangeToElectricCharacter(person);
    }
}
