namespace Framework.Diagnostics;

/// <summary>
/// A panel for testers. It has a button for each room, actions that send things away, throw them away and bring them back, and a list of
/// lines that says what came of that.
/// </summary>
/// <remarks>
/// The panel opens when its button is pressed twice quickly. It also opens when one finger rests on the screen and a second one taps twice
/// quickly. The same two taps close it again.
/// </remarks>
[ClosedToData]
public partial class ManualTest : Behaviour
{
    private const float DOUBLE_PRESS_SECONDS = 0.5f; // for two presses of the button
    private const float DOUBLE_TAP_SECONDS = 0.4f; // for two taps of the second finger

    public Button toggleButton = null!; // opens and closes the panel
    public GameObject mainPanel = null!; // the whole panel
    public Transform roomButtonsParent = null!;
    public Transform logContentParent = null!;
    public Button clearLogContentButton = null!;
    public GameObject realDimensionPanel = null!; // the first page, with all that is below

    // Templates, each with a text inside.
    public GameObject roomButtonPrefab = null!;
    public GameObject logTextPrefab = null!;

    // Each group of actions has a button that shows its part of the page.
    public Button transferModuleButton = null!;
    public GameObject transferModulePanel = null!;
    public Button destroyModuleButton = null!;
    public GameObject destroyModulePanel = null!;
    public Button destroyTransferedButton = null!;
    public Button destroyAllButton = null!;
    public Button respawnModuleButton = null!;
    public GameObject respawnModulePanel = null!;
    public Button debugRespawnButton = null!;
    public Button forceRespawnButton = null!;
    public Button dailyGiftModuleButton = null!;
    public GameObject dailyGiftModulePanel = null!;
    public Button showNextDailyGiftButton = null!;
    public Button appSimulationModuleButton = null!;
    public GameObject appSimulationModulePanel = null!;

    public GameObject otherDimensionPanel = null!; // the second page: TeoriticalManualTest
    public Button dimensionChangerButton = null!; // shows the second page

    private ManagerRunner _managerRunner = null!;
    private RoomManager _roomManager = null!;
    private bool _wasButtonJustPressed;
    private int _secondFingerTaps;

    private IEnumerable<GameObject> ModulePanels =>
        [transferModulePanel, destroyModulePanel, respawnModulePanel, dailyGiftModulePanel, appSimulationModulePanel];

    protected override void Start()
    {
        Canvas canvas = GetRequiredComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = Camera.Main;
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _roomManager = _managerRunner.GetManager<RoomManager>()!;
        foreach (Room room in _roomManager.Rooms) AddButton(roomButtonsParent, room.Name).Clicked.AddListener(() => OpenRoom(room));
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;

        toggleButton.Clicked.AddListener(HandleToggleCLicked);
        clearLogContentButton.Clicked.AddListener(ClearLogContent);
        WireModules();
        appSimulationModuleButton.Clicked.AddListener(() => SwitchToPanel(appSimulationModulePanel));
        dimensionChangerButton.Clicked.AddListener(ShowSecondPage);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    protected override void Update(float seconds)
    {
        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) HandlePointerDown(touch.FingerId);
            else if (touch.Phase == TouchPhase.Ended) HandlePointerUp(touch.FingerId);
        }
    }

    /// <summary>Adds a line to the panel's list.</summary>
    public void WriteLog(string text, Color color)
    {
        Text line = Clone(logTextPrefab, logContentParent).GetComponentBelow<Text>(includeInactive: true)!;
        line.Value = text;
        line.Color = color;
    }

    public void ClearLogContent()
    {
        foreach (Text line in logContentParent.GetComponentsBelow<Text>(includeInactive: true)) Destroy(line.GameObject);
    }

    public void SwitchToPanel(GameObject panel)
    {
        DeactivatePanels();
        panel.IsActiveSelf = true;
    }

    public void DeactivatePanels()
    {
        foreach (GameObject panel in ModulePanels) panel.IsActiveSelf = false;
    }

    public void OpenRoom(Room room)
    {
        if (room != _roomManager.CurrentRoom) _roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
    }

    /// <summary>Closes the panel at one press of its button, and opens it at the second of two quick presses.</summary>
    public void HandleToggleCLicked()
    {
        if (mainPanel.IsActiveSelf)
        {
            mainPanel.IsActiveSelf = false;
        }
        else if (_wasButtonJustPressed)
        {
            mainPanel.IsActiveSelf = true;
            _wasButtonJustPressed = false;
        }
        else
        {
            _wasButtonJustPressed = true;
            CallLater(nameof(ResetToggleClickCount), DOUBLE_PRESS_SECONDS);
        }
    }

    /// <param name="fingerId">0 for the first finger on the screen, 1 for the second one.</param>
    public void HandlePointerDown(int fingerId)
    {
        if (fingerId == 1) _secondFingerTaps++;
        else if (fingerId >= 2) _secondFingerTaps = 0;
        CallLater(nameof(ResetTouchesNr), DOUBLE_TAP_SECONDS);
    }

    public void HandlePointerUp(int fingerId)
    {
        if (_secondFingerTaps < 2) return;
        _secondFingerTaps = 0;
        mainPanel.IsActiveSelf = !mainPanel.IsActiveSelf;
    }

    public void ResetToggleClickCount() => _wasButtonJustPressed = false;

    public void ResetTouchesNr() => _secondFingerTaps = 0;

    private void ShowSecondPage()
    {
        realDimensionPanel.IsActiveSelf = false;
        otherDimensionPanel.IsActiveSelf = true;
    }

    private Button AddButton(Transform parent, string label)
    {
        GameObject button = Clone(roomButtonPrefab, parent);
        button.GetComponentBelow<Text>(includeInactive: true)!.Value = label;
        return button.GetComponentBelow<Button>(includeInactive: true)!;
    }
}
