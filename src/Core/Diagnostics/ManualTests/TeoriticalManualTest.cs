using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>
/// The second page of the tester's panel (<see cref="ManualTest"/>), on which tests of people can be added. Without any, it has only the
/// button that leads back to the first page. In the names of fields, the pages are called "dimensions".
/// </summary>
[ClosedToData]
public class TeoriticalManualTest : Behaviour
{
    public GameObject realDimensionPanel = null!; // the first page
    public GameObject otherDimensionPanel = null!; // this page
    public Button dimensionChangerButton = null!; // leads back
    public GameObject? wearableHolder; // see CharactersTestModule; if there is none, an empty object is created

    /// <summary>What the tests of people on this page share.</summary>
    public CharactersTestModule CharactersModule { get; private set; } = null!;

    protected override void Start()
    {
        wearableHolder = wearableHolder.OrNone() ?? new GameObject("WearableHolder");
        CharactersModule = new CharactersTestModule(ManagerRunner.FindManagerRunner()!) { wearableHolder = wearableHolder };
        dimensionChangerButton.Clicked.AddListener(ShowFirstPage);
    }

    private void ShowFirstPage()
    {
        otherDimensionPanel.IsActiveSelf = false;
        realDimensionPanel.IsActiveSelf = true;
    }
}

/// <summary>What tests of people have added to the room.</summary>
public class CharactersTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public readonly List<CharacterController> clonedCharacters = [];
    public GameObject? wearableHolder; // the parent of all clothes that were added
}
