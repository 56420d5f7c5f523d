namespace Framework.Extensions;

// This part changes the colours and the speed of particles during play. While this component is switched off, all these calls are ignored.
// New colours are saved, unless they are for a single system. If there is no system yet, new colours create it, while a new speed is lost.
public sealed partial class ParticleSystemEntity
{
    public void ChangeColor(Color color) => ChangeColor(color, color);

    /// <summary>Gives each new particle a mix of two colours.</summary>
    public void ChangeColor(Color first, Color second)
    {
        if (IsEnabled) SetColors(first, second, isRecursive: false);
    }

    public void ChangeColorRecursive(Color color) => ChangeColorRecursive(color, color);

    /// <summary>
    /// Gives each new particle a mix of two colours, also in the systems below the main one. After a load, the systems below have these
    /// colours only if <see cref="recursiveColors"/> is set.
    /// </summary>
    public void ChangeColorRecursive(Color first, Color second)
    {
        if (IsEnabled) SetColors(first, second, isRecursive: true);
    }

    /// <inheritdoc cref="ChangeColor(Color, Color, int)"/>
    public void ChangeColor(Color color, int index) => ChangeColor(color, color, index);

    /// <summary>Gives each new particle of a single system a mix of two colours. These are not saved.</summary>
    /// <param name="index">
    /// 0 is the main system, and the ones below it follow. They only have indexes if this component has created them, and not found them.
    /// </param>
    public void ChangeColor(Color first, Color second, int index)
    {
        if (!IsEnabled) return;
        if (_hasBuiltSystem) _subSystems.ElementAtOrDefault(index).OrNone()?.Main.StartColor = (first, second);
        else Debug.LogError($"{GetType().Name} can not change colors by index before Init on {Name}!", this);
    }

    /// <summary>Changes the speed of the main system.</summary>
    /// <param name="speed">2 is twice as fast as by default.</param>
    public void ChangeSimulationSpeed(float speed) => SetSpeed(speed, isRecursive: false);

    /// <summary>Changes the speed of all systems.</summary>
    /// <inheritdoc cref="ChangeSimulationSpeed"/>
    public void ChangeSimulationSpeedRecursive(float speed) => SetSpeed(speed, isRecursive: true);

    /// <summary>
    /// Makes the main system this many times as fast as <see cref="simulationSpeed"/> says. Several calls don't add up: the last one
    /// counts.
    /// </summary>
    public void MultiplySimulationSpeed(float factor) => ChangeSimulationSpeed(simulationSpeed * factor);

    /// <summary>
    /// Makes all systems this many times as fast as <see cref="simulationSpeed"/> says. Several calls don't add up: the last one counts.
    /// </summary>
    public void MultiplySimulationSpeedRecursive(float factor) => ChangeSimulationSpeedRecursive(simulationSpeed * factor);

    private void SetColors(Color first, Color second, bool isRecursive)
    {
        startColor = first;
        endColor = second;
        foreach (ParticleSystem system in SystemsToChange(isRecursive)) system.OrNone()?.Main.StartColor = (first, second);
    }

    private void SetSpeed(float speed, bool isRecursive)
    {
        bool hasOwnSystem = _hasBuiltSystem && HasSystem; // one that was not built here keeps its speed
        if (!IsEnabled || !hasOwnSystem) return;
        foreach (ParticleSystem system in SystemsToChange(isRecursive)) system.OrNone()?.Main.SimulationSpeed = speed;
    }

    private ReadOnlySpan<ParticleSystem> SystemsToChange(bool isRecursive)
    {
        ParticleSystem[] systems = LoadSubParticleSystems();
        return isRecursive ? systems : systems.AsSpan(0, length: 1); // the first is the main system
    }
}
