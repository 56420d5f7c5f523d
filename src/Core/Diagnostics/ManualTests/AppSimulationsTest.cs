namespace Framework.Diagnostics;

/// <summary>
/// A list of the family's apps: which are installed and published, and which a tester pretends are. The game goes by neither.
/// </summary>
[ClosedToData]
public class AppSimulationsTest : Behaviour
{
    public AppInfo appInfoData = null!;
    public Button toggleSimulationButton = null!;
    public Transform appElementsParent = null!;
    public GameObject dataPanelToToggle = null!;
    public GameObject elementPrefab = null!; // a template with an AppSimulationElement

    private readonly List<SimulatedAppData> simulatedAppDatas = [];
    private AppManager? appManager;
    private bool isOn;

    protected override void Start()
    {
        appManager = ManagerRunner.Find<AppManager>();
        toggleSimulationButton.Clicked.AddListener(ToggleSimulation);
    }

    public void ToggleSimulation()
    {
        if (isOn) TurnSimulationOff();
        else TurnSimulationOn();
    }

    public void TurnSimulationOn()
    {
        dataPanelToToggle.IsActiveSelf = true;
        if (simulatedAppDatas.Count == 0)
        {
            foreach (AppInfoData app in appInfoData.appInfo!) AddRow(app.GameId);
        }
        isOn = true;
    }

    public void TurnSimulationOff() => dataPanelToToggle.IsActiveSelf = isOn = false;

    private void AddRow(int gameId)
    {
        AppSimulationElement row = Clone(elementPrefab, appElementsParent).GetComponent<AppSimulationElement>()!;
        row.gameId = gameId;
        row.RealIsInstalled = row.SimulatedIsInstalled = appManager?.IsAppInstalled(gameId) == true;
        row.RealIsPublished = row.SimulatedIsPublished = appManager?.IsAppPublished(gameId) == true;
        row.SetGamIdText();
        row.OnSimulatedValueChanged += Row_OnSimulatedValueChanged;
        simulatedAppDatas.Add(new SimulatedAppData(gameId, row.SimulatedIsInstalled, row.SimulatedIsPublished));
    }

    private void Row_OnSimulatedValueChanged(int index, AppSimulationElement row)
    {
        if (index >= simulatedAppDatas.Count) return;
        SimulatedAppData data = simulatedAppDatas[index];
        data.simulatedInPublished = row.SimulatedIsPublished;
        data.simulatedIsInstalled = row.SimulatedIsInstalled;
    }
}
