using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>Opens the strip of people on one kind after another, and counts whom it finds there and in the room.</summary>
public class CharacterAutoTestModule : AutoTestModule
{
    private const float WAIT_BEFORE_CHANGNING_CATEGORY = 2; // seconds
    private const int CATEGORIES = 7;

    private readonly ManagerRunner _managerRunner;
    private readonly MenuManager? _menuManager;
    private readonly RoomManager? _roomManager;
    private int _menuCharactersCount;
    private int _onSceneCharactersCount;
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

    public override void Reset() => _menuCharactersCount = _onSceneCharactersCount = 0;

    private IEnumerator IE_Count()
    {
        ContextMenu menu = _menuManager!.menuMain!.GetRequiredComponent<ContextMenu>();
        for (int category = 0; category < CATEGORIES; category++)
        {
            menu.modules[category].interactionBase!.Tap();
            int found = _menuManager.menuCharacter!.CharacterHolder.ChildCount;
            _menuCharactersCount += found;
            TotalCharactersLoaded += found;
            yield return Wait.Seconds(WAIT_BEFORE_CHANGNING_CATEGORY);
        }
        AutoTestUI.Print($"Menu characters loaded: {_menuCharactersCount}");

        _onSceneCharactersCount = _roomManager!.CurrentRoom!.SaveScene.GetComponents<CharacterController>(includeInactive: true).Count;
        TotalCharactersLoaded += _onSceneCharactersCount;
        AutoTestUI.Print($"On scene characters loaded: {_onSceneCharactersCount}");
        AutoTestUI.Print($"Total characters loaded: {_menuCharactersCount + _onSceneCharactersCount}");
        TellEnded();
        Reset();
    }
}
