namespace Framework.UI;

/// <summary>
/// The small label in the main menu that shows the game's version. Its parent is the canvas of the loading screen. This component keeps
/// that canvas when another scene is loaded, and makes sure that there is only one.
/// </summary>
[Saved]
public class UIVersion : Behaviour
{
    private const int SHOWN_PART = 2; // the version of the shared files looks like "a.b.c", and the label shows the c

    public Text Text = null!;

    private RoomManager? _roomManager;

    /// <summary>The last letter of the label. It is always that of Android.</summary>
    public string OperatingSystem => "a";

    protected override void WhenCreated() => SurviveSceneLoads(Transform.Parent);

    protected override void Start() => StartRoutine(IE_Start());

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= HandleRoomLoad;

    /// <summary>Shows or hides the label.</summary>
    public void ToggleVersion(bool enable) => Text.IsEnabled = enable;

    /// <summary>Shows the label only in the main menu.</summary>
    public void HandleRoomLoad(Room room) => ToggleVersion(room.IsMainMenu);

    private IEnumerator IE_Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        while (runner == null)
        {
            yield return Wait.NextFrame;
            runner = ManagerRunner.FindManagerRunner();
        }

        // When the game starts over, there is a label from before.
        UIVersion? old = GameObject.Scene.GetComponents<UIVersion>(includeInactive: true).Find(label => label != this);
        if (old == null) ShowVersionOf(runner);
        else HandOverTo(old, runner);
    }

    /// <summary>
    /// Lets the label from before show the version, and destroys this one with its loading screen. The old loading screen may be on view
    /// just now, so that one has to stay.
    /// </summary>
    private void HandOverTo(UIVersion old, ManagerRunner runner)
    {
        old.ShowVersionOf(runner);
        DestroyNow(Transform.Parent?.GameObject ?? GameObject);
    }

    /// <summary>Shows the version of a game that has just started, whenever its main menu is open.</summary>
    private void ShowVersionOf(ManagerRunner runner)
    {
        _roomManager?.OnRoomLoaded -= HandleRoomLoad;
        _roomManager = runner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += HandleRoomLoad;

        SaveManager? saves = runner.GetManager<SaveManager>();
        string? sharing = saves?.SharingVersion.Split('.').ElementAtOrDefault(SHOWN_PART);
        Text.Value = $"v{GameInformations.Instance?.Version}-s{sharing}-{saves?.BuildVersion}-{OperatingSystem}"; // such as v1.2-s3-40-a
    }
}
