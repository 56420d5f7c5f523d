using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Calls one particular person to this room, wherever they are: on a chair, in the strip of people or in another place.</summary>
public class CorvelleThirdMenuCharacterPull : Behaviour
{
    public CharacterTag characterName = null!; // says who is called
    public Transform spawnPoint = null!; // where they appear

    protected CharacterController? character;
    protected bool isOnScene; // whether they were in this room before they were called

    public bool CharacterFound { get; private set; }

    private static Room? CurrentRoom => ManagerRunner.Find<RoomManager>()?.CurrentRoom;

    /// <summary>
    /// Finds the person whom <see cref="TransferCharacter"/> brings. A person whom a finger holds doesn't count as found.
    /// </summary>
    public void GetCharacter()
    {
        List<CharacterController> peopleHere = Scenes.FindComponents<CharacterController>(); // listed before the search loads others
        character = CurrentRoom is { IsLoaded: true } room ? Fetching.Find(room, characterName) : null;
        CharacterFound = character is not null && character.GetComponent<Draggable>() is not { IsInHand: true };
        isOnScene = CharacterFound && peopleHere.Contains(character!);
    }

    public virtual void TransferCharacter()
    {
        if (CharacterFound && character != null && CurrentRoom is { } room) Fetching.DropInto(room, character, spawnPoint.PositionXY);
    }
}
