namespace Framework.Extensions;

// This part changes the colours and the speed of particles during play. New colours are saved, a new speed is not.
public sealed partial class ParticleSystemEntity
{
    public void ChangeColor(Color color) => ChangeColor(color, color);

    /// <summary>Gives each new particle a mix of two colours.</summary>
    public void ChangeColor(Color first, Color second)
    {
        if (IsEnabled) SetColors(first, second, isRecursive: false);
    }

    public void ChangeColorRecursive(Color color) => ChangeColorRecursive(color, color);

    /// <summary>Gives each new particle a mix of two colours, also in the systems below the main one.</summary>
    public void ChangeColorRecursive(Color first, Color second)
    {
        if (IsEnabled) SetColors(first, second, isRecursive: true);
    }

    public void ChangeColor(Color color, int index) => ChangeColor(color, color, index);

    /// <summary>Gives each new particle of a single system a mix of two colours. These are not saved.</summary>
    /// <param name="index">0 is the main system, and the ones below it follow.</param>
    public void ChangeColor(Color first, Color second, int index)
    {
        if (!IsEnabled) return;
        if (_hasBuiltSystem) _subSystems.ElementAtOrDefault(index).OrNone()?.Main.StartColor = (first, second);
        else Debug.LogError($"{GetType().Name} can not change colors by index before Init on {Name}!", this);
    }

    /// <param name="speed">2 is twice as fast as by default.</param>
    public void ChangeSimulationSpeed(float speed) => SetSpeed(speed, isRecursive: false);

    /// <inheritdoc cref="ChangeSimulationSpeed"/>
    public void ChangeSimulationSpeedRecursive(float speed) => SetSpeed(speed, isRecursive: true);

    /// <param name="factor">By how much the speed differs from <see cref="simulationSpeed"/>, whatever it is just now.</param>
    public void MultiplySimulationSpeed(float factor) => ChangeSimulationSpeed(simulationSpeed * factor);

    /// <inheritdoc cref="MultiplySimulationSpeed"/>
    public void MultiplySimulationSpeedRecursive(float factor) => ChangeSimulationSpeedRecursive(simulationSpeed * factor);

    private void SetColors(Color first, Color second, bool isRecursive)
    {
        startColor = first;
        endColor = second;
        foreach (ParticleSystem system in SystemsToChange(isRecursive)) system.OrNone()?.Main.StartColor = (first, second);
    }

    private void SetSpeed(float speed, bool isRecursive)
    {
        if (!IsEnabled || !_hasBuiltSystem || !HasSystem) return;
        foreach (ParticleSystem system in SystemsToChange(isRecursive)) system.OrNone()?.Main.SimulationSpeed = speed;
    }

    private ReadOnlySpan<ParticleSystem> SystemsToChange(bool isRecursive)
    {
        ParticleSystem[] systems = LoadSubParticleSystems();
        return isRecursive ? systems : systems.AsSpan(0, length: 1); // the first is the main system
    }
}
