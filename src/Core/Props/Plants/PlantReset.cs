using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Clears the plant on the same object when a button is pressed. Content wires the button to it.</summary>
[Saved]
public class PlantReset : Behaviour
{
    private SeedPlant? _plant;

    protected override void Start() => _plant = GetComponent<SeedPlant>();

    // Saved buttons call this method by its misspelt name.
    public void TotalPlnatReset() => _plant.OrNone()?.ResetPlant();
}
