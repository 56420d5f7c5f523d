using System.Globalization;

namespace Framework.Diagnostics;

/// <summary>The row of one app, with two switches that show what is so, and two for what a tester pretends.</summary>
[ClosedToData]
public class AppSimulationElement : Behaviour
{
    public int gameId;
    public Text gameIdText = null!;
    public Toggle realInstalledToggle = null!;
    public Toggle realPublishedToggle = null!;
    public Toggle simulatedInstalledToggle = null!;
    public Toggle simulatedPublishedToggle = null!;

    /// <summary>With the row's place among its siblings.</summary>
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
