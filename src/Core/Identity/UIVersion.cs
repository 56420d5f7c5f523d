namespace Framework.UI;

/// <summary>The small version label of the main menu. Its parent survives scene loads, and is there only once.</summary>
[Saved]
public class UIVersion : Behaviour
{
    public Text Text = null!;

    private ManagerRunner? _managerRunner;
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    /// <summary>The letter that ends the label.</summary>
    public string OperatingSystem => "a";

    protected override void WhenCreated() => SurviveSceneLoads(Transform.Parent);

    protected override void Start() => StartRoutine(IE_Start());

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= HandleRoomLoad;

    public void ToggleVersion(bool enable) => Text.IsEnabled = enable;

    public void HandleRoomLoad(Room room) => ToggleVersion(room.IsMainMenu);

    private IEnumerator IE_Start()
    {
        ManagerRunner? runner;
        while ((runner = ManagerRunner.FindManagerRunner()) == null) yield return Wait.NextFrame;

        // After a reload of the game the old label stays, since its parent may carry the loading screen that is in use.
        UIVersion? old = GameObject.Scene.GetComponents<UIVersion>(includeInactive: true).Find(label => label != this);
        (old ?? this).Follow(runner);
        if (old != null) DestroyNow(Transform.Parent?.GameObject ?? GameObject);
    }

    private void Follow(ManagerRunner runner)
    {
        _roomManager?.OnRoomLoaded -= HandleRoomLoad;
        _managerRunner = runner;
        _saveManager = _managerRunner.GetManager<SaveManager>();
        _roomManager = _managerRunner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += HandleRoomLoad;

        string? sharing = _saveManager?.SharingVersion.Split('.').ElementAtOrDefault(2);
        Text.Value = $"v{GameInformations.Instance?.Version}-s{sharing}-{_saveManager?.BuildVersion}-{OperatingSystem}";
    }
}
