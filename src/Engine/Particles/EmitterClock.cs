namespace Engine;

/// <summary>Counts out how many particles a system owes, by time, by distance and in bursts.</summary>
internal sealed class EmitterClock(ParticleSystem system, ParticleSwarm swarm)
{
    private const float TOLERANCE = 1e-4f;

    private float _time;
    private float _owed;
    private bool _isBurstDue;

    // Unknown until the first step: callers play a system first and put it in its place afterwards.
    private Vector2? _lastPlace;

    public void Restart()
    {
        _time = 0f;
        _owed = 0f;
        _isBurstDue = true;
        _lastPlace = null;
    }

    /// <summary>Emits for one step, and says whether there is more to come.</summary>
    public bool Advance(float seconds)
    {
        ParticleMain main = system.Main;
        Vector2 place = system.Transform.Position.XY();
        Vector2 way = place - (_lastPlace ?? place);
        _lastPlace = place;

        if (!main.Loops) seconds = MathF.Min(seconds, MathF.Max(main.Duration - _time, 0f));
        if (system.Emission.IsEnabled) Emit(system.Emission, seconds, way);

        _time += seconds;
        _isBurstDue = _time >= main.Duration - TOLERANCE;
        if (!_isBurstDue) return true;
        _time = main.Duration > 0f ? (_time - main.Duration) % main.Duration : 0f;
        return main.Loops;
    }

    private void Emit(ParticleEmission emission, float seconds, Vector2 way)
    {
        if (_isBurstDue) swarm.Emit((int)MathF.Round(emission.Burst.Pick()), 0f, Vector2.Zero);

        _owed += MathF.Max(emission.RateOverTime.Pick() * seconds + emission.RateOverDistance.Pick() * way.Length(), 0f);
        int due = (int)(_owed + TOLERANCE);
        _owed -= due;
        swarm.Emit(due, seconds, way);
    }
}
