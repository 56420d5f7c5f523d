namespace Framework.Diagnostics;

/// <summary>
/// The second page of the tester's panel (<see cref="ManualTest"/>), which is meant for tests of people. So far, it has only the button
/// that leads back to the first page. The code calls the pages "dimensions".
/// </summary>
[ClosedToData]
public class TeoriticalManualTest : Behaviour
{
    public GameObject realDimensionPanel = null!; // the first page
    public GameObject otherDimensionPanel = null!; // this page
    public Button dimensionChangerButton = null!; // leads back
    public GameObject? wearableHolder; // for the tests of people; if there is none, an empty object is created

    private CharactersTestModule _charactersModule = null!; // not used yet

    protected override void Start()
    {
        wearableHolder = wearableHolder.OrNone() ?? new GameObject("WearableHolder");
        _charactersModule = new CharactersTestModule(ManagerRunner.FindManagerRunner()!) { wearableHolder = wearableHolder };
        dimensionChangerButton.Clicked.AddListener(ShowFirstPage);
    }

    private void ShowFirstPage()
    {
        otherDimensionPanel.IsActiveSelf = false;
        realDimensionPanel.IsActiveSelf = true;
    }
}
