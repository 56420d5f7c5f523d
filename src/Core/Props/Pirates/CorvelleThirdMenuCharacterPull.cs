using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Calls one person to this room, wherever they are: on a chair, in the strip of people, in another place.</summary>
public class CorvelleThirdMenuCharacterPull : Behaviour
{
    public CharacterTag characterName = null!;
    public Transform spawnPoint = null!;

    protected CharacterController? character;
    protected bool isOnScene; // the child could see them come

    public bool CharacterFound { get; private set; }

    private static Room? Here => ManagerRunner.Find<RoomManager>()?.CurrentRoom;

    /// <summary>Whoever is in a finger stays there.</summary>
    public void GetCharacter()
    {
        List<CharacterController> here = Scenes.FindComponents<CharacterController>(); // before others are loaded
        character = Here is { IsLoaded: true } room ? Fetching.Find(room, characterName) : null;
        CharacterFound = character is not null && character.GetComponent<Draggable>() is not { IsInHand: true };
        isOnScene = CharacterFound && here.Contains(character!);
    }

    public virtual void TransferCharacter()
    {
        if (CharacterFound && character != null && Here is { } room) Fetching.DropInto(room, character, spawnPoint.PositionXY);
    }
}
