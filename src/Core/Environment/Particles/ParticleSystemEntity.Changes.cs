namespace Framework.Extensions;

public sealed partial class ParticleSystemEntity
{
    public void ChangeColor(Color color) => ChangeColor(color, color);

    /// <summary>New particles get a mix of the two colours, also after a load.</summary>
    public void ChangeColor(Color first, Color second)
    {
        if (IsEnabled) SetColors(first, second, isRecursive: false);
    }

    public void ChangeColorRecursive(Color color) => ChangeColorRecursive(color, color);

    public void ChangeColorRecursive(Color first, Color second)
    {
        if (IsEnabled) SetColors(first, second, isRecursive: true);
    }

    public void ChangeColor(Color color, int index) => ChangeColor(color, color, index);

    /// <summary>Colours one of the sub-systems; 0 is the system itself.</summary>
    public void ChangeColor(Color first, Color second, int index)
    {
        if (!IsEnabled) return;
        if (_particleCreatedFromTemplate) _subSystems.ElementAtOrDefault(index).OrNone()?.Main.StartColor = (first, second);
        else Debug.LogError($"{GetType().Name} can not change colors by index before Init on {Name}!", this);
    }

    public void ChangeSimulationSpeed(float speed) => SetSpeed(speed, isRecursive: false);

    public void ChangeSimulationSpeedRecursive(float speed) => SetSpeed(speed, isRecursive: true);

    /// <summary>A multiple of <see cref="simulationSpeed"/>, whatever the speed is by now.</summary>
    public void MultiplySimulationSpeed(float factor) => ChangeSimulationSpeed(simulationSpeed * factor);

    public void MultiplySimulationSpeedRecursive(float factor) => ChangeSimulationSpeedRecursive(simulationSpeed * factor);

    private void SetColors(Color first, Color second, bool isRecursive)
    {
        startColor = first;
        endColor = second;
        foreach (ParticleSystem system in Reached(isRecursive)) system.OrNone()?.Main.StartColor = (first, second);
    }

    private void SetSpeed(float speed, bool isRecursive)
    {
        if (!IsEnabled || !_particleCreatedFromTemplate || !HasSystem) return;
        foreach (ParticleSystem system in Reached(isRecursive)) system.OrNone()?.Main.SimulationSpeed = speed;
    }

    private ReadOnlySpan<ParticleSystem> Reached(bool isRecursive) =>
        isRecursive ? LoadSubParticleSystems() : LoadSubParticleSystems().AsSpan(0, 1);
}
