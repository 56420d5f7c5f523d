using Framework.Extensions;
using Framework.UI;

namespace Framework.Diagnostics;

/// <summary>
/// A test that looks at all the people. It opens each category of people in the strip at the screen's edge, and counts those in the strip
/// and those in the room. The first category is counted twice, and the last one never.
/// </summary>
public class CharacterAutoTestModule(AutoTestUI autoTestUI) : AutoTestModule(autoTestUI)
{
    private const float SECONDS_PER_CATEGORY = 2;
    private const int CATEGORIES = MenuMain.CHARACTER_BUTTONS_COUNT - 1; // without the favourites, whose button is the last of them

    private readonly ManagerRunner _managerRunner = ManagerRunner.FindManagerRunner()!;
    private Routine? _counting;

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

    public override void Reset() { } // the test listens to nothing, and each start counts anew

    private IEnumerator IE_Count()
    {
        MenuManager menus = _managerRunner.GetManager<MenuManager>()!;
        ContextMenu roundMenu = menus.menuMain!.GetRequiredComponent<ContextMenu>();
        for (int category = 0; category < CATEGORIES; category++)
        {
            roundMenu.modules[category].interactionBase!.Tap(); // the menu's first buttons are those of the categories

            // The first tap has loaded its people by now. Each later tap first closes the strip, so it still has those of the last
            // category.
            TotalCharactersLoaded += menus.menuCharacter!.CharacterHolder.ChildCount;
            yield return Wait.Seconds(SECONDS_PER_CATEGORY);
        }
        AutoTestUI.Print($"Menu characters loaded: {TotalCharactersLoaded}");

        Room room = _managerRunner.GetManager<RoomManager>()!.CurrentRoom!;
        int inRoom = room.SaveScene.GetComponents<CharacterController>(includeInactive: true).Count;
        TotalCharactersLoaded += inRoom;
        AutoTestUI.Print($"On scene characters loaded: {inRoom}");
        AutoTestUI.Print($"Total characters loaded: {TotalCharactersLoaded}");
        RaiseEnded();
    }
}
