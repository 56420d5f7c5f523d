namespace Framework.Diagnostics;

/// <summary>
/// The second page of the tester's panel (<see cref="ManualTest"/>), which is meant for tests of people. So far, it only has the button
/// that leads back to the first page.
/// </summary>
[ClosedToData]
public class TeoriticalManualTest : Behaviour
{
    public GameObject realDimensionPanel = null!; // the first page
    public GameObject otherDimensionPanel = null!; // this page
    public Button dimensionChangerButton = null!; // leads back
    public GameObject? wearableHolder;

    private CharactersTestModule _charactersModule = null!;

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
