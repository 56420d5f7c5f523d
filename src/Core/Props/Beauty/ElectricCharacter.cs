using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The mat in front of an electric fence. A person who lands on it gets a shock: the person is hidden, and a frizzled double takes their
/// place. As soon as a finger touches the double, it is gone, and the person is back. Everybody is also back before every save, so that no
/// double is ever saved.
/// </summary>
[Saved]
public class ElectricCharacter : ChargedGround
{
    // People are hidden far above their doubles, and not beside them: the strip of people, a menu, offers everybody who is to the left or
    // the right of the view.
    private const float HIDING_Y = 20; // units, in the world

    private const float DROP_HEIGHT = 0.5f; // units above the double from which a person falls back
    private const float YETI_JUMP = 0.5f; // units that a grown yeti jumps with fright
    private const string YETI = "Yeti"; // is a part of the names of all yetis

    private static readonly Vector3 _doubleOffset = new(-0.1f, 0.1f, 0); // units from a person to their double

    public DataHolderBool isOnDHB = null!; // despite its name, this holds true while the fence is switched off
    public GameObject[] electricCharacters = []; // templates of the doubles, in the order of GetCharacterType
    public Socket? socketToMoveCharactersTo; // only the save format asks for it
    public KeyTag? kTag; // the tag of all doubles
    public ActionAudioControl? zapSound;

    private readonly Dictionary<GameObject, CharacterController> _peopleByDouble = []; // everybody who is hidden now

    private static List<LumaretGlisk> FairyCompanions => Scenes.FindComponents<LumaretGlisk>(includeInactive: true);

    protected override DataHolderBool OffFlag => isOnDHB;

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

    protected override void WhenUntouched(Contact2D contact)
    {
        if (!isVisible || !IsCharged || contact.Collider.OrNone()?.GameObject is not { } left) return;
        bool isDouble = left.GetComponent<DataHolderKeyTag>()?.values.Contains(kTag!) == true;
        bool isCarriedOff = left.GetComponent<Draggable>() is { IsInHand: true }; // if not, the double has only landed
        if (isDouble && isCarriedOff) ChangeBackToNormalCharacter(left, handsOverFinger: true);
    }

    /// <summary>Shocks everybody on the mat, if the fence is on.</summary>
    public void TurnOnFeature()
    {
        if (!IsCharged) return;
        foreach (CharacterController person in FindPeople()) ChangeToElectricCharacter(person);
    }

    /// <summary>Brings back everybody who was shocked.</summary>
    /// <param name="handsOverFinger">Whether fingers that hold doubles hold the people then.</param>
    public void TurnOffFeature(bool handsOverFinger)
    {
        foreach (GameObject doubleObject in _peopleByDouble.Keys.ToList())
            ChangeBackToNormalCharacter(doubleObject, handsOverFinger);
    }

    /// <summary>Hides a person, and replaces them by their double.</summary>
    public void ChangeToElectricCharacter(CharacterController character)
    {
        if (character.GetComponent<Draggable>() is not { } body) return;
        bool fliesByMagic = !body.draggableRigidbody2D.IsSimulated; // SpecialSeeds switches the body off for a flight
        if (body.IsInHand || fliesByMagic) return; // they would not stay hidden, and would be there twice
        if (_peopleByDouble.ContainsValue(character)) return;
        if (electricCharacters.ElementAtOrDefault(GetCharacterType(character)) is not { } template) return;

        JumpIfYeti(character);
        zapSound.OrNone()?.Execute();

        GameObject doubleObject = Clone(template, character.Transform.Position + _doubleOffset, Quaternion.Identity);
        doubleObject.HideFlags = NEVER_SAVE;
        doubleObject.GetComponentBelow<Draggable>()?.onPointerDown +=
            _ => ChangeBackToNormalCharacter(doubleObject, handsOverFinger: true);
        _peopleByDouble[doubleObject] = character;

        Hide(character, body);
        StartRoutine(IE_KeepFairiesInSight(doubleObject, character));
    }

    /// <summary>Removes a double, and brings back the person whom it stands for.</summary>
    /// <param name="doubleObject">The double. Any other object is left as it is.</param>
    /// <param name="handsOverFinger">
    /// Whether the finger that holds the double holds the person then. If not, the person falls back onto the mat.
    /// </param>
    public void ChangeBackToNormalCharacter(GameObject doubleObject, bool handsOverFinger)
    {
        if (!_peopleByDouble.Remove(doubleObject, out CharacterController? character)) return;
        Draggable? doubleBody = doubleObject.OrNone()?.GetComponentBelow<Draggable>();
        if (character.OrNone()?.GetComponent<Draggable>() is { } body) Show(character, body, doubleBody, handsOverFinger);
        Destroy(doubleObject);
    }

    /// <summary>
    /// Returns the index of a person's double among the templates. Their order is: woman, man, teenage girl, teenage boy, girl, boy, baby
    /// girl, baby boy.
    /// </summary>
    public int GetCharacterType(CharacterController character)
    {
        int firstOfAge = 2 * (int)character.age;
        return character.gender == CharacterGender.Male ? firstOfAge + 1 : firstOfAge;
    }

    protected override void ChangeEverybody() => TurnOnFeature();

    protected override void ChangeEverybodyBack() => TurnOffFeature(handsOverFinger: false);

    /// <summary>Lifts a grown yeti, whose double then appears higher up as well.</summary>
    private static void JumpIfYeti(CharacterController character)
    {
        bool isGrownYeti = character.Name.Contains(YETI) && character.age != CharacterAge.Baby;
        if (isGrownYeti) character.Transform.Position += YETI_JUMP * character.Transform.Up;
    }

    private static void Hide(CharacterController character, Draggable body)
    {
        body.EndFall();
        body.Rest();
        character.SetNullParent();
        character.Transform.Position = new Vector3(character.Transform.X, HIDING_Y, 0);
        character.SetMenuActive(false);
    }

    /// <summary>Undoes <see cref="Hide"/>. The person is where their double is, and falls from there if no finger holds them.</summary>
    /// <param name="doubleBody">The double, or null if it is gone.</param>
    /// <param name="handsOverFinger">Whether the finger that holds the double holds the person then.</param>
    private void Show(CharacterController character, Draggable body, Draggable? doubleBody, bool handsOverFinger)
    {
        Vector3 place = doubleBody?.Transform.Position ?? Transform.Position;
        character.Transform.Position = place + DROP_HEIGHT * Vector3.UnitY;
        character.Transform.X -= _doubleOffset.X; // otherwise, each shock would move the person a little to the side

        if (!handsOverFinger) character.SetParent(this); // back onto the mat
        else if (doubleBody is not null) ManagerRunner.Find<InputManager>()?.SwitchInput(doubleBody, body, place);
        body.BeginFall();
        character.SetMenuActive(true);
        foreach (LumaretGlisk fairy in FairyCompanions) fairy.StopWaitingFor(character);
    }

    /// <summary>Brings one person back, if they were shocked.</summary>
    private void ChangeBack(CharacterController character)
    {
        foreach ((GameObject doubleObject, CharacterController person) in _peopleByDouble)
        {
            if (person != character) continue;
            ChangeBackToNormalCharacter(doubleObject, handsOverFinger: false);
            return; // the dictionary has just changed, so the loop can't go on
        }
    }

    /// <summary>Lets the fairies that accompany a person wait beside the double, and not fly to where the person is hidden.</summary>
    private IEnumerator IE_KeepFairiesInSight(GameObject doubleObject, CharacterController character)
    {
        yield return Wait.EndOfFrame; // when a room begins, the fairies join their people only in the course of this frame
        if (!_peopleByDouble.ContainsKey(doubleObject)) yield break;
        Vector3 toDouble = doubleObject.Transform.Position - character.Transform.Position;
        foreach (LumaretGlisk fairy in FairyCompanions) fairy.WaitFor(character, toDouble);
    }

    private IEnumerator IE_Shock(CharacterController person)
    {
        yield return Wait.EndOfFrame; // the person has yet to be told that they have landed
        while (IsRoomLoading || IsPressed(person)) yield return Wait.NextFrame;
        bool isStillThere = person != null && person.Transform.Parent == Transform;
        if (!isStillThere) yield break;
        person!.DiscardElementsFromHands(discardLeft: true, discardRight: true);
        if (IsCharged) ChangeToElectricCharacter(person);
    }

    /// <summary>Whether a finger is on a person, but doesn't carry them.</summary>
    private static bool IsPressed(CharacterController person) =>
        person.OrNone()?.GetComponent<Draggable>() is { IsInHand: true, WasDragged: false };
}
