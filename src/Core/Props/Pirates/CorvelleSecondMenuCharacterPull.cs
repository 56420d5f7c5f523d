using Framework.Extensions;
using Framework.UI;

namespace Framework.Custom;

/// <summary>Brings out somebody who hides in a place of this room; later, somebody of that name from the open strip of people.</summary>
[Saved]
public class CorvelleSecondMenuCharacterPull : Behaviour
{
    public string characterName = ""; // or a part of it
    public Transform spawnPoint = null!;
    public Socket? characterSocket; // the hiding place, which is none any more once they are out

    private CharacterController? _character;

    public bool CharacterFound { get; private set; }

    public void GetCharacter()
    {
        CharacterController? found = characterSocket != null
            ? characterSocket.GetComponentBelow<CharacterController>(includeInactive: true)
            : Scenes.FindObject(MenuCharacterBase.COMPONENTS_HOLDER_NAME)?.Transform
                .GetComponentsBelow<CharacterController>(includeInactive: true).Find(person => person.Name.Contains(characterName));
        if (found is not null)
        {
            _character = found;
            CharacterFound = true;
        }
    }

    public void TransferCharacter()
    {
        if (!CharacterFound || _character == null || ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { } room) return;
        characterSocket.OrNone()?.TryToRemoveAll(drop: false);
        Fetching.DropInto(room, _character, spawnPoint.PositionXY);
        if (characterSocket != null) Destroy(characterSocket);
        characterSocket = null;
    }
}
