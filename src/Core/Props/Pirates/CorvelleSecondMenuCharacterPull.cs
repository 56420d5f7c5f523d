using Framework.Extensions;
using Framework.UI;

namespace Framework.Custom;

/// <summary>
/// Brings out the person who hides in a place of this room, such as a hut. Once that hider is out, this component fetches a person from the
/// strip of people instead, if the strip is open and shows them. First call <see cref="GetCharacter"/>, and then
/// <see cref="TransferCharacter"/>.
/// </summary>
[Saved]
public class CorvelleSecondMenuCharacterPull : Behaviour
{
    public string characterName = ""; // the name of a person in the strip, or a part of it
    public Transform spawnPoint = null!; // where people come out
    public Socket? characterSocket; // the hiding place; it is removed once the hider is out

    private CharacterController? _character; // the person whom GetCharacter has found last

    /// <summary>Whether <see cref="GetCharacter"/> has ever found somebody.</summary>
    public bool CharacterFound { get; private set; }

    /// <summary>Finds the person whom <see cref="TransferCharacter"/> brings out.</summary>
    public void GetCharacter()
    {
        CharacterController? found = characterSocket != null
            ? characterSocket.GetComponentBelow<CharacterController>(includeInactive: true)
            : FindInStrip();
        if (found is null) return;
        _character = found;
        CharacterFound = true;
    }

    /// <summary>Drops the person whom <see cref="GetCharacter"/> has found at the spawn point.</summary>
    public void TransferCharacter()
    {
        if (_character == null || ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { } room) return;
        characterSocket.OrNone()?.TryToRemoveAll(drop: false);
        Fetching.DropInto(room, _character, spawnPoint.PositionXY);
        if (characterSocket != null) Destroy(characterSocket);
        characterSocket = null;
    }

    private CharacterController? FindInStrip()
    {
        Transform? strip = Scenes.FindObject(MenuCharacterBase.COMPONENTS_HOLDER_NAME)?.Transform;
        return strip?.GetComponentsBelow<CharacterController>(includeInactive: true).Find(person => person.Name.Contains(characterName));
    }
}
