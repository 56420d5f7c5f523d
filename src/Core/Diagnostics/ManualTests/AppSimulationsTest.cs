namespace Framework.Diagnostics;

/// <summary>
/// A tester's page that lists the games of the family, and shows which of them are installed and published. The tester can pretend that
/// they are or aren't. The page only remembers this: nothing in the game reads it.
/// </summary>
[ClosedToData]
public class AppSimulationsTest : Behaviour
{
    public AppInfo appInfoData = null!;
    public Button toggleSimulationButton = null!; // shows and hides the list
    public Transform appElementsParent = null!; // the parent of the rows
    public GameObject dataPanelToToggle = null!; // the list
    public GameObject elementPrefab = null!; // a template with an AppSimulationElement

    private readonly List<SimulatedAppData> _simulatedApps = []; // what the tester pretends; empty until the list is first shown
    private AppManager? _appManager;

    protected override void Start()
    {
        _appManager = ManagerRunner.Find<AppManager>();
        toggleSimulationButton.Clicked.AddListener(ToggleSimulation);
    }

    public void ToggleSimulation()
    {
        if (dataPanelToToggle.IsActiveSelf) TurnSimulationOff();
        else TurnSimulationOn();
    }

    /// <summary>Shows the list.</summary>
    public void TurnSimulationOn()
    {
        dataPanelToToggle.IsActiveSelf = true;
        if (_simulatedApps.Count > 0) return;
        foreach (AppInfoData app in appInfoData.appInfo!) AddRow(app.GameId);
    }

    /// <summary>Hides the list. What the tester pretends stays.</summary>
    public void TurnSimulationOff() => dataPanelToToggle.IsActiveSelf = false;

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

        var simulated = new SimulatedAppData(gameId, isInstalled, isPublished);
        _simulatedApps.Add(simulated);
        row.OnSimulatedValueChanged += (_, _) =>
        {
            simulated.simulatedIsInstalled = row.SimulatedIsInstalled;
            simulated.simulatedInPublished = row.SimulatedIsPublished;
        };
    }
}
