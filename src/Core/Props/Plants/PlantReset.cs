using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Lets a button clear the plant beside it, whatever grows there.</summary>
[Saved]
public class PlantReset : Behaviour
{
    private SeedPlant? _plant;

    private bool isPlant => _plant != null;

    protected override void Start() => _plant = GetComponent<SeedPlant>();

    public void TotalPlnatReset()
    {
        if (!isPlant) return;
        _plant!.ResetPlant();
        _plant.plantSpriteStates = [];
    }
}
