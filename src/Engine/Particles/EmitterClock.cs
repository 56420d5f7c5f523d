namespace Engine;

/// <summary>Decides when a <see cref="ParticleSystem"/> emits, and how many particles: by time, by distance moved, and in bursts.</summary>
internal sealed class EmitterClock(ParticleSystem system, ParticleSwarm swarm)
{
    private const float TOLERANCE = 1e-4f; // particles or seconds; makes up for rounding

    private float _time; // seconds since the system was played, or since its present loop began
    private float _dueParticles; // collects fractions until a whole particle is due
    private bool _isBurstDue;

    // Null until the first step: callers may first play a system and then move it to its place, and no particles are due for that.
    private Vector2? _lastPosition;

    public void Restart()
    {
        _time = 0f;
        _dueParticles = 0f;
        _isBurstDue = true;
        _lastPosition = null;
    }

    /// <summary>Emits the particles for one step.</summary>
    /// <returns>Whether the system goes on emitting. If not, its duration is over and it doesn't loop.</returns>
    public bool Advance(float seconds)
    {
        ParticleMain main = system.Main;
        Vector2 position = system.Transform.Position.XY();
        Vector2 way = position - (_lastPosition ?? position);
        _lastPosition = position;

        if (!main.Loops) seconds = MathF.Min(seconds, MathF.Max(main.Duration - _time, 0f));
        if (system.Emission.IsEnabled) Emit(system.Emission, seconds, way);

        _time += seconds;
        bool isRoundOver = _time >= main.Duration - TOLERANCE;
        _isBurstDue = isRoundOver;
        if (!isRoundOver) return true;
        _time = main.Duration > 0f ? (_time - main.Duration) % main.Duration : 0f;
        return main.Loops;
    }

    private void Emit(ParticleEmission emission, float seconds, Vector2 way)
    {
        if (_isBurstDue) swarm.Emit((int)MathF.Round(emission.Burst.Pick()), seconds: 0f, way: Vector2.Zero);

        float byTime = emission.RateOverTime.Pick() * seconds;
        float byDistance = emission.RateOverDistance.Pick() * way.Length();
        _dueParticles += MathF.Max(byTime + byDistance, 0f);
        int count = (int)(_dueParticles + TOLERANCE);
        _dueParticles -= count;
        swarm.Emit(count, seconds, way);
    }
}
