using System.Globalization;

namespace Framework.Diagnostics;

/// <summary>
/// A row for one game of the family on a tester's page (<see cref="AppSimulationsTest"/>). Two switches show whether the game is really
/// installed and published. With two more, the tester pretends that it is or isn't.
/// </summary>
[ClosedToData]
public class AppSimulationElement : Behaviour
{
    public int gameId;
    public Text gameIdText = null!;
    public Toggle realInstalledToggle = null!;
    public Toggle realPublishedToggle = null!;
    public Toggle simulatedInstalledToggle = null!;
    public Toggle simulatedPublishedToggle = null!;

    /// <summary>The tester has changed one of the two switches. The number is the row's place on the page, from 0.</summary>
    public event Action<int, AppSimulationElement>? OnSimulatedValueChanged;

    public bool RealIsInstalled { get => realInstalledToggle.IsOn; set => realInstalledToggle.IsOn = value; }

    public bool RealIsPublished { get => realPublishedToggle.IsOn; set => realPublishedToggle.IsOn = value; }

    public bool SimulatedIsInstalled { get => simulatedInstalledToggle.IsOn; set => simulatedInstalledToggle.IsOn = value; }

    public bool SimulatedIsPublished { get => simulatedPublishedToggle.IsOn; set => simulatedPublishedToggle.IsOn = value; }

    protected override void Start()
    {
        simulatedInstalledToggle.ValueChanged += Simulated_ValueChanged;
        simulatedPublishedToggle.ValueChanged += Simulated_ValueChanged;
    }

    public void SetGamIdText() => gameIdText.Value = gameId.ToString(CultureInfo.InvariantCulture);

    private void Simulated_ValueChanged(bool isOn) => OnSimulatedValueChanged?.Invoke(Transform.SiblingIndex, this);
}
