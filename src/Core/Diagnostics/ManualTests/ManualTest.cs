namespace Framework.Diagnostics;

/// <summary>
/// A tester's panel: it leads to every room, sends things about, and writes down what came of it. It opens on two quick presses of
/// its button, or on two quick taps of a second finger while a first rests on the screen.
/// </summary>
[ClosedToData]
public partial class ManualTest : Behaviour
{
    private const float DOUBLE_PRESS = 0.5f; // seconds
    private const float DOUBLE_TAP = 0.4f; // seconds

    public Button toggleButton = null!;
    public GameObject mainPanel = null!;
    public Transform roomButtonsParent = null!;
    public Transform logContentParent = null!;
    public Button clearLogContentButton = null!;
    public GameObject realDimensionPanel = null!;
    // Templates with a text inside.
    public GameObject roomButtonPrefab = null!;
    public GameObject logTextPrefab = null!;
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
    public GameObject otherDimensionPanel = null!; // the second page
    public Button dimensionChangerButton = null!;

    private ManagerRunner managerRunner = null!;
    private RoomManager roomManager = null!;
    private List<Room> rooms = [];
    private int toggleClickCount;
    private int nrOfTouches;

    private IEnumerable<GameObject> ModulePanels =>
        [transferModulePanel, destroyModulePanel, respawnModulePanel, dailyGiftModulePanel, appSimulationModulePanel];

    protected override void Start()
    {
        Canvas canvas = GetRequiredComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = Camera.Main;
        managerRunner = ManagerRunner.FindManagerRunner()!;
        roomManager = managerRunner.GetManager<RoomManager>()!;
        rooms = [.. roomManager.Rooms];
        foreach (Room room in rooms) AddButton(roomButtonsParent, room.Name).Clicked.AddListener(() => OpenRoom(room));
        roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;

        toggleButton.Clicked.AddListener(HandleToggleCLicked);
        clearLogContentButton.Clicked.AddListener(ClearLogContent);
        WireModules();
        appSimulationModuleButton.Clicked.AddListener(() => SwitchToPanel(appSimulationModulePanel));
        dimensionChangerButton.Clicked.AddListener(() =>
        {
            realDimensionPanel.IsActiveSelf = false;
            otherDimensionPanel.IsActiveSelf = true;
        });
    }

    protected override void WhenDestroyed() => roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    protected override void Update(float seconds)
    {
        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) HandlePointerDown(touch.FingerId);
            else if (touch.Phase == TouchPhase.Ended) HandlePointerUp(touch.FingerId);
        }
    }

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
        if (room != roomManager.CurrentRoom) roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
    }

    public void HandleToggleCLicked()
    {
        if (mainPanel.IsActiveSelf)
        {
            mainPanel.IsActiveSelf = false;
        }
        else if (toggleClickCount < 1)
        {
            toggleClickCount++;
            CallLater(nameof(ResetToggleClickCount), DOUBLE_PRESS);
        }
        else
        {
            mainPanel.IsActiveSelf = true;
            toggleClickCount = 0;
        }
    }

    public void HandlePointerDown(int fingerId)
    {
        nrOfTouches = fingerId >= 2 ? 0 : nrOfTouches + fingerId;
        CallLater(nameof(ResetTouchesNr), DOUBLE_TAP);
    }

    public void HandlePointerUp(int fingerId)
    {
        if (nrOfTouches <= 1) return;
        nrOfTouches = 0;
        mainPanel.IsActiveSelf ^= true;
    }

    public void ResetToggleClickCount() => toggleClickCount = 0;

    public void ResetTouchesNr() => nrOfTouches = 0;

    private Button AddButton(Transform parent, string words)
    {
        GameObject button = Clone(roomButtonPrefab, parent);
        button.GetComponentBelow<Text>(includeInactive: true)!.Value = words;
        return button.GetComponentBelow<Button>(includeInactive: true)!;
    }
}
