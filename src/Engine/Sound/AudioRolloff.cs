namespace Engine;

/// <summary>
/// How a source gets quieter between its <see cref="AudioSource.MinDistance"/> and <see cref="AudioSource.MaxDistance"/>.
/// </summary>
public enum AudioRolloff
{
    /// <summary>Half as loud at twice the distance. Beyond the greatest distance the sound gets no quieter.</summary>
    Logarithmic = 0,

    /// <summary>Evenly, down to silence.</summary>
    Linear = 1,

    /// <summary>Fast at first, then ever more slowly, down to silence.</summary>
    Custom = 2,
}
