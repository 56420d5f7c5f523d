using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Calls one particular person to this room, wherever they are: on a chair, in the strip of people or in another place. First call
/// <see cref="GetCharacter"/>, which finds the person, and then <see cref="TransferCharacter"/>, which brings them.
/// </summary>
public class CorvelleThirdMenuCharacterPull : Behaviour
{
    public CharacterTag characterName = null!; // the tag that only this person has
    public Transform spawnPoint = null!; // where the person appears

    // What GetCharacter has found out.
    protected CharacterController? character;
    protected bool isOnScene; // whether the person was in this room already

    /// <summary>Whether the last <see cref="GetCharacter"/> has found somebody.</summary>
    public bool CharacterFound { get; private set; }

    private static Room? CurrentRoom => ManagerRunner.Find<RoomManager>()?.CurrentRoom;

    /// <summary>
    /// Finds the person, and keeps them in <see cref="character"/> for <see cref="TransferCharacter"/>. A person whom a finger holds
    /// doesn't count as found.
    /// </summary>
    public void GetCharacter()
    {
        // The search may load the person from another place. So the people of this room are listed before it.
        List<CharacterController> peopleHere = Scenes.FindComponents<CharacterController>();
        character = CurrentRoom is { IsLoaded: true } room ? Fetching.Find(room, characterName) : null;
        CharacterFound = character is not null && character.GetComponent<Draggable>() is not { IsInHand: true };
        isOnScene = CharacterFound && peopleHere.Contains(character!);
    }

    /// <summary>
    /// Drops the person whom <see cref="GetCharacter"/> has found at the spawn point. If nobody was found, nothing happens.
    /// </summary>
    public virtual void TransferCharacter()
    {
        if (!CharacterFound || character == null || CurrentRoom is not { } room) return;
        Fetching.DropInto(room, character, spawnPoint.PositionXY);
    }
}
