namespace Framework.Diagnostics;

/// <summary>The second page of <see cref="ManualTest"/>: it is to test people, and so far only leads back.</summary>
[ClosedToData]
public class TeoriticalManualTest : Behaviour
{
    public GameObject realDimensionPanel = null!;
    public GameObject otherDimensionPanel = null!;
    public Button dimensionChangerButton = null!;
    public GameObject? wearableHolder;

    private CharactersTestModule _charactersModule = null!;

    protected override void Start()
    {
        wearableHolder = wearableHolder.OrNone() ?? new GameObject("WearableHolder");
        _charactersModule = new CharactersTestModule(ManagerRunner.FindManagerRunner()!) { wearableHolder = wearableHolder };
        dimensionChangerButton.Clicked.AddListener(() =>
        {
            otherDimensionPanel.IsActiveSelf = false;
            realDimensionPanel.IsActiveSelf = true;
        });
    }
}
