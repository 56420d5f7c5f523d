namespace Framework.UI;

/// <summary>
/// The small label in the main menu that shows the game's version. Its parent is the canvas of the loading screen. This component keeps
/// that canvas when another scene is loaded, and makes sure that there is only one.
/// </summary>
[Saved]
public class UIVersion : Behaviour
{
    private const int SHARING_NUMBER = 2; // the version of the shared files looks like "a.b.c", and the label shows the c

    public Text Text = null!;

    private ManagerRunner? _managerRunner;
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    /// <summary>The last letter of the label. It is always that of Android.</summary>
    public string OperatingSystem => "a";

    protected override void WhenCreated() => SurviveSceneLoads(Transform.Parent);

    protected override void Start() => StartRoutine(IE_Start());

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= HandleRoomLoad;

    public void ToggleVersion(bool enable) => Text.IsEnabled = enable;

    public void HandleRoomLoad(Room room) => ToggleVersion(room.IsMainMenu);

    private IEnumerator IE_Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        while (runner == null)
        {
            yield return Wait.NextFrame;
            runner = ManagerRunner.FindManagerRunner();
        }

        // When the game starts over, there is a label from before. It stays and this one goes, because the loading screen beside the old
        // one may be showing just now.
        UIVersion? old = GameObject.Scene.GetComponents<UIVersion>(includeInactive: true).Find(label => label != this);
        if (old == null)
        {
            Follow(runner);
            yield break;
        }
        old.Follow(runner);
        DestroyNow(Transform.Parent?.GameObject ?? GameObject);
    }

    /// <summary>Shows the version of a game that has just started, whenever its main menu is open.</summary>
    private void Follow(ManagerRunner runner)
    {
        _roomManager?.OnRoomLoaded -= HandleRoomLoad;
        _managerRunner = runner;
        _saveManager = _managerRunner.GetManager<SaveManager>();
        _roomManager = _managerRunner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += HandleRoomLoad;

        string? sharing = _saveManager?.SharingVersion.Split('.').ElementAtOrDefault(SHARING_NUMBER);
        Text.Value = $"v{GameInformations.Instance?.Version}-s{sharing}-{_saveManager?.BuildVersion}-{OperatingSystem}";
    }
}
