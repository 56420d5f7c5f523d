namespace Framework.Diagnostics;

/// <summary>
/// A panel for testers. It has a button for each room, groups of actions ("modules") such as sending all things to another room, and a log
/// that says what the actions did.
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

    // The panel has two pages, which are called dimensions. All other fields are parts of the first page.
    public GameObject realDimensionPanel = null!; // the first page
    public GameObject otherDimensionPanel = null!; // the second page: TeoriticalManualTest
    public Button dimensionChangerButton = null!; // shows the second page

    public Transform roomButtonsParent = null!;
    public GameObject roomButtonPrefab = null!; // the template of a button with a text
    public Transform logContentParent = null!;
    public GameObject logTextPrefab = null!; // the template of a line in the log
    public Button clearLogContentButton = null!;

    // Each module has a button that shows its panel. All other panels are hidden then.
    public Button transferModuleButton = null!;
    public GameObject transferModulePanel = null!;
    public Button destroyModuleButton = null!;
    public GameObject destroyModulePanel = null!;
    public Button respawnModuleButton = null!;
    public GameObject respawnModulePanel = null!;
    public Button dailyGiftModuleButton = null!;
    public GameObject dailyGiftModulePanel = null!;
    public Button appSimulationModuleButton = null!;
    public GameObject appSimulationModulePanel = null!; // has an AppSimulationsTest of its own

    // The buttons on the modules' panels.
    public Button destroyTransferedButton = null!;
    public Button destroyAllButton = null!;
    public Button debugRespawnButton = null!;
    public Button forceRespawnButton = null!;
    public Button showNextDailyGiftButton = null!;

    private RoomManager _roomManager = null!;
    private bool _wasButtonJustPressed;
    private int _secondFingerTaps; // within the last moment

    private IEnumerable<GameObject> ModulePanels =>
        [transferModulePanel, destroyModulePanel, respawnModulePanel, dailyGiftModulePanel, appSimulationModulePanel];

    protected override void Start()
    {
        Canvas canvas = GetRequiredComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = Camera.Main;
        ManagerRunner managerRunner = ManagerRunner.FindManagerRunner()!;
        _roomManager = managerRunner.GetManager<RoomManager>()!;
        foreach (Room room in _roomManager.Rooms) AddButton(roomButtonsParent, room.Name).Clicked.AddListener(() => OpenRoom(room));
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;

        toggleButton.Clicked.AddListener(HandleToggleCLicked);
        clearLogContentButton.Clicked.AddListener(ClearLogContent);
        WireModules(managerRunner);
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

    /// <summary>Adds a line to the panel's log.</summary>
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

    /// <summary>Shows the panel of one module, and hides those of the others.</summary>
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

    /// <summary>Counts the taps of a second finger, and forgets them a moment after any touch.</summary>
    /// <param name="fingerId">0 for the first finger on the screen, 1 for the second one.</param>
    public void HandlePointerDown(int fingerId)
    {
        if (fingerId == 1) _secondFingerTaps++;
        else if (fingerId >= 2) _secondFingerTaps = 0; // a whole hand is no sign of a tester
        CallLater(nameof(ResetTouchesNr), DOUBLE_TAP_SECONDS);
    }

    /// <summary>Opens or closes the panel if the second finger has tapped twice. Any finger may be lifted.</summary>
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
