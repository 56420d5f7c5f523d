using Framework.Extensions;
using Framework.UI;

namespace Framework.Custom;

/// <summary>
/// Gives all people a fish tail in place of their legs while they are under water. Each person has a tail of their own, which the child can
/// change in a booth. Rooms are saved without tails, so that people have legs wherever they are loaded.
/// </summary>
[Manager(isUnique: false)]
public partial class CorvelleManager : ManagerBase
{
    public const string SAVE_KEY = "UsedTails";

    public CorvelleManagerData? corvelleManagerData;
    public bool enableFishTails = true; // if false, people choose tails, but keep their legs
    public TailDictionary usedFishTails = []; // the tail that each person wears or has worn last

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private MenuCharacterBase? _menuCharacter; // the strip of people
    private bool _savesEachChange; // false until the file is loaded, and while many people get their tails at once

    public override int Order => ManagerOrder.CORVELLE_MANAGER;

    private bool IsUnderwater => _roomManager?.CurrentRoom is { } room && IsUnderwaterRoom(room);

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _saveManager = runner.GetManager<SaveManager>();
        _roomManager = runner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _roomManager?.OnSimpleUnfocusFocus += HandleOnFocus;
        _menuCharacter = runner.GetManager<MenuManager>()?.menuCharacter.OrNone();
        _menuCharacter?.OnMenuCharactersLoaded += MenuCharacter_OnMenuCharactersLoaded;
        if (corvelleManagerData == null) Debug.LogError("No CorvelleManagerData found in the CorvelleManager!", this);
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        Load();
        Save(); // makes the file that the games of the family share. Old worlds don't have it yet
        _savesEachChange = true;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnSimpleUnfocusFocus -= HandleOnFocus;
        _menuCharacter?.OnMenuCharactersLoaded -= MenuCharacter_OnMenuCharactersLoaded;
    }

    private static List<CharacterController> PeopleIn(Room room) =>
        room.SaveScene.GetComponents<CharacterController>(includeInactive: true);

    /// <summary>Finds the tail that somebody wears. It is one of the parts of their body, which is their first child.</summary>
    private static CharacterFishTail? TailOf(CharacterController character) =>
        character.Transform.Children.FirstOrDefault()?.Children
            .Select(part => part.GetComponent<CharacterFishTail>()).FirstOrDefault(tail => tail != null);

    private bool IsUnderwaterRoom(Room room) => corvelleManagerData.OrNone()?.underwaterRooms.Contains(room.Name) == true;

    private void Load() => _saveManager?.LoadCustomJson(SAVE_KEY, usedFishTails);

    private void Save()
    {
        if (_saveManager?.SaveCustomJson(SAVE_KEY, usedFishTails) is { Length: > 0 })
            Debug.LogError("Couldn't save the used tails of CorvelleManager!", this);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (room.RoomType == Room.RoomTypes.MainMenu) return;
        if (!IsUnderwaterRoom(room))
        {
            // The child may have brought people here from the sea.
            foreach (CharacterController person in PeopleIn(room)) TailOf(person)?.UnequipAndDestroy();
            return;
        }

        EquipLaterArrivals();
        Load(); // the other game of the family may have changed tails
        EquipAll(PeopleIn(room));
    }

    /// <summary>
    /// Gives tails also to people who are loaded after the room itself: those who wait here for the child's first visit, and those in
    /// something that several rooms share, such as a lift. The handlers end with the room.
    /// </summary>
    private void EquipLaterArrivals()
    {
        foreach (CharacterHolder holder in Scenes.FindComponents<CharacterHolder>())
            holder.OnCharacterLoaded += person => EquipTail(person.GetComponent<CharacterController>());
        foreach (IntergameRoomTransferHandler sharedThing in Scenes.FindComponents<IntergameRoomTransferHandler>())
        {
            sharedThing.OnShareableFound += arrived =>
                arrived.OrNone()?.GetComponentsBelow<CharacterController>(includeInactive: true).ForEach(EquipTail);
        }
    }

    /// <summary>Gives people their legs back while the room is saved. <see cref="HandleOnFocus"/> hides them if the game goes on.</summary>
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        foreach (CharacterController person in PeopleIn(room)) TailOf(person)?.ShowLegs();
    }

    /// <summary>Brings the tails back after the room was saved while the game was paused.</summary>
    private void HandleOnFocus()
    {
        if (!IsUnderwater) return;
        foreach (CharacterController person in PeopleIn(_roomManager!.CurrentRoom!)) TailOf(person)?.HideLegs();
    }

    private void MenuCharacter_OnMenuCharactersLoaded(List<CharacterController> characters)
    {
        if (IsUnderwater) EquipAll(characters.FindAll(character => TailOf(character) == null));
    }

    /// <summary>Gives people the tails that they wore last, and saves once at the end.</summary>
    private void EquipAll(List<CharacterController> characters)
    {
        bool savedEachChange = _savesEachChange;
        _savesEachChange = false;
        foreach (CharacterController character in characters) EquipTail(character);
        _savesEachChange = savedEachChange;
        Save();
    }

    /// <summary>Holds the name of each person's tail by the person's name.</summary>
    public class TailDictionary : SerializableDictionary<string, string>;
}
