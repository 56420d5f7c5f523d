using Framework.Extensions;
using Framework.UI;

namespace Framework.Custom;

/// <summary>
/// Gives everybody a fish's tail in place of legs, but only under water. Each person keeps theirs until it is changed in the
/// booth; the rooms are saved with legs and without tails.
/// </summary>
[Manager(isUnique: false)]
public partial class CorvelleManager : ManagerBase
{
    public const string SAVE_KEY = "UsedTails";

    public CorvelleManagerData? corvelleManagerData;
    public bool enableFishTails = true;
    public TailDictionary usedFishTails = []; // whose is which, by their names

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private MenuCharacterBase? _menuCharacter;
    private bool _autoSave;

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
        Save();
        _autoSave = true;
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
            PeopleIn(room).ForEach(GiveLegs); // whoever was carried here from the sea
            return;
        }

        foreach (CharacterHolder holder in Scenes.FindComponents<CharacterHolder>())
            holder.OnCharacterLoaded += arrived => EquipTail(arrived.GetComponent<CharacterController>());
        foreach (IntergameRoomTransferHandler handler in Scenes.FindComponents<IntergameRoomTransferHandler>())
        {
            handler.OnShareableFound += arrived =>
                arrived.OrNone()?.GetComponentsBelow<CharacterController>(includeInactive: true).ForEach(EquipTail);
        }
        Load(); // they may have changed in another game
        EquipAll(PeopleIn(room));
    }

    private void RoomManager_OnRoomBeforeSave(Room room) =>
        PeopleIn(room).ForEach(character => TailOf(character)?.ShowLegs());

    // The room plays on after it was saved.
    private void HandleOnFocus()
    {
        if (IsUnderwater) PeopleIn(_roomManager!.CurrentRoom!).ForEach(character => TailOf(character)?.HideLegs());
    }

    private void MenuCharacter_OnMenuCharactersLoaded(List<CharacterController> characters)
    {
        if (IsUnderwater) EquipAll(characters.FindAll(character => TailOf(character) == null)); // the others swim on
    }

    // The file is written once for all of them.
    private void EquipAll(List<CharacterController> characters)
    {
        bool savesEach = _autoSave;
        _autoSave = false;
        characters.ForEach(EquipTail);
        _autoSave = savesEach;
        Save();
    }

    private static void GiveLegs(CharacterController character) => TailOf(character)?.UnequipAndDestroy();

    /// <summary>Whose tail is which, by the names of people and of tails.</summary>
    public class TailDictionary : SerializableDictionary<string, string>;
}
