namespace Framework.Diagnostics;

/// <summary>
/// A tester's page that lists the games of the family. It shows which of them are installed and published. The tester can pretend something
/// else, which is stored here, but changes nothing in the game yet.
/// </summary>
[ClosedToData]
public class AppSimulationsTest : Behaviour
{
    public AppInfo appInfoData = null!;
    public Button toggleSimulationButton = null!; // shows and hides the list
    public Transform appElementsParent = null!; // the parent of the rows
    public GameObject dataPanelToToggle = null!; // the list
    public GameObject elementPrefab = null!; // a template with an AppSimulationElement

    private readonly List<SimulatedAppData> _simulatedApps = []; // in the order of the rows
    private AppManager? _appManager;
    private bool _isOn;

    protected override void Start()
    {
        _appManager = ManagerRunner.Find<AppManager>();
        toggleSimulationButton.Clicked.AddListener(ToggleSimulation);
    }

    public void ToggleSimulation()
    {
        if (_isOn) TurnSimulationOff();
        else TurnSimulationOn();
    }

    public void TurnSimulationOn()
    {
        dataPanelToToggle.IsActiveSelf = true;
        if (_simulatedApps.Count == 0)
        {
            foreach (AppInfoData app in appInfoData.appInfo!) AddRow(app.GameId);
        }
        _isOn = true;
    }

    public void TurnSimulationOff()
    {
        dataPanelToToggle.IsActiveSelf = false;
        _isOn = false;
    }

    private void AddRow(int gameId)
    {
        bool isInstalled = _appManager?.IsAppInstalled(gameId) == true;
        bool isPublished = _appManager?.IsAppPublished(gameId) == true;
        AppSimulationElement row = Clone(elementPrefab, appElementsParent).GetComponent<AppSimulationElement>()!;
        row.gameId = gameId;
        row.RealIsInstalled = isInstalled;
        row.SimulatedIsInstalled = isInstalled;
        row.RealIsPublished = isPublished;
        row.SimulatedIsPublished = isPublished;
        row.SetGamIdText();
        row.OnSimulatedValueChanged += Row_OnSimulatedValueChanged;
        _simulatedApps.Add(new SimulatedAppData(gameId, isInstalled, isPublished));
    }

    private void Row_OnSimulatedValueChanged(int index, AppSimulationElement row)
    {
        if (index >= _simulatedApps.Count) return;
        SimulatedAppData app = _simulatedApps[index];
        app.simulatedInPublished = row.SimulatedIsPublished;
        app.simulatedIsInstalled = row.SimulatedIsInstalled;
    }
}
