using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>
/// A test that looks at all the people. It opens each kind of people in the row at the screen's edge, and counts them and those in the
/// room.
/// </summary>
public class CharacterAutoTestModule : AutoTestModule
{
    private const float WAIT_BEFORE_CHANGNING_CATEGORY = 2; // seconds
    private const int CATEGORIES = 7; // kinds of people: the first buttons of the round menu

    private readonly ManagerRunner _managerRunner;
    private readonly MenuManager? _menuManager;
    private readonly RoomManager? _roomManager;
    private Routine? _counting;

    public CharacterAutoTestModule(AutoTestUI autoTestUI) : base(autoTestUI)
    {
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _managerRunner.FillManager(ref _menuManager);
        _managerRunner.FillManager(ref _roomManager);
    }

    public int TotalCharactersLoaded { get; private set; }

    public override void Start()
    {
        AutoTestUI.Print(">>>>> Starting characters auto testing...");
        TotalCharactersLoaded = 0;
        _counting = _managerRunner.StartRoutine(IE_Count());
    }

    public override void Stop()
    {
        if (_managerRunner != null) _managerRunner.StopRoutine(_counting);
        AutoTestUI.Print("Character auto test stopped!");
    }

    public override void Reset() { }

    private IEnumerator IE_Count()
    {
        ContextMenu menu = _menuManager!.menuMain!.GetRequiredComponent<ContextMenu>();
        int inMenu = 0;
        for (int category = 0; category < CATEGORIES; category++)
        {
            menu.modules[category].interactionBase!.Tap();
            int found = _menuManager.menuCharacter!.CharacterHolder.ChildCount;
            inMenu += found;
            TotalCharactersLoaded += found;
            yield return Wait.Seconds(WAIT_BEFORE_CHANGNING_CATEGORY);
        }
        AutoTestUI.Print($"Menu characters loaded: {inMenu}");

        int inRoom = _roomManager!.CurrentRoom!.SaveScene.GetComponents<CharacterController>(includeInactive: true).Count;
        TotalCharactersLoaded += inRoom;
        AutoTestUI.Print($"On scene characters loaded: {inRoom}");
        AutoTestUI.Print($"Total characters loaded: {inMenu + inRoom}");
        RaiseEnded();
    }
}
