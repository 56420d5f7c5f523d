namespace Engine;

/// <summary>Steam, sparks, rain: many small pictures that are born, fly and fade.</summary>
[Requires(typeof(ParticleSystemRenderer))]
public sealed class ParticleSystem : Component
{
    [Saved] private ParticleMain _main = new();
    [Saved] private ParticleEmission _emission = new();
    [Saved] private ParticleShape _shape = new();
    [Saved] private ParticleForce _forceOverLife = new();
    [Saved] private Gradient? _colorOverLife;
    [Saved] private AnimationCurve? _sizeOverLife;

    private readonly ParticleSwarm _swarm;
    private readonly EmitterClock _clock;
    private bool _isPlaying;
    private bool _isEmitting;
    private bool _owesStopAction;

    public ParticleSystem()
    {
        _swarm = new ParticleSwarm(this);
        _clock = new EmitterClock(this, _swarm);
    }

    public ParticleMain Main => _main;

    public ParticleEmission Emission => _emission;

    public ParticleShape Shape => _shape;

    public ParticleForce ForceOverLife => _forceOverLife;

    /// <summary>Multiplies each particle's colour over its life; a new one recolours the living at once.</summary>
    public Gradient? ColorOverLife { get => _colorOverLife; set => _colorOverLife = value; }

    /// <summary>Multiplies each particle's size over its life (0…1).</summary>
    public AnimationCurve? SizeOverLife { get => _sizeOverLife; set => _sizeOverLife = value; }

    public ParticleSystemRenderer Renderer => GetComponent<ParticleSystemRenderer>()!;

    /// <summary>From being played until it is stopped or paused, or its time is up and its last particle gone.</summary>
    public bool IsPlaying => _isPlaying && !IsPaused;

    public bool IsEmitting => _isEmitting && !IsPaused;

    public bool IsPaused { get; private set; }

    public int ParticleCount => _swarm.Living.Length;

    /// <summary>The living particles, oldest first; valid until the next frame.</summary>
    public ReadOnlySpan<Particle> Particles => _swarm.Living;

    private bool HasLife => _isEmitting || ParticleCount > 0;

    /// <summary>Whether it has living particles or more to come.</summary>
    public bool IsLive(bool withChildren = true) => HasLife || (withChildren && IsAnyLiveBelow(Transform));

    /// <summary>Starts emitting, or goes on after a pause. One that does not loop begins anew; the living stay.</summary>
    public void Play(bool withChildren = true) => ForEach(withChildren, static system => system.Begin());

    /// <summary>Stops emitting; the living live out.</summary>
    public void Stop(bool withChildren = true) =>
        ForEach(withChildren, static system => system._isPlaying = system._isEmitting = system.IsPaused = false);

    /// <summary>Holds everything still until it is played or stopped.</summary>
    public void Pause(bool withChildren = true) =>
        ForEach(withChildren, static system => system.IsPaused = system.HasLife);

    /// <summary>What it owes by now is born here, before its owner is taken elsewhere.</summary>
    public void EmitDue() => Step(0);

    /// <summary>Removes the living; a system that is emitting goes on.</summary>
    public void Clear(bool withChildren = true) => ForEach(withChildren, static system => system._swarm.Clear());

    protected override void WhenEnabled()
    {
        ParticleSystems.Active.Add(this);
        if (_main.PlaysOnStart) Begin();
    }

    protected override void WhenDisabled()
    {
        ParticleSystems.Active.Remove(this);
        _swarm.Clear();
        _isPlaying = _isEmitting = IsPaused = _owesStopAction = false;
    }

    internal void Step(float seconds)
    {
        if (IsPaused) return;
        if (HasLife)
        {
            seconds *= MathF.Max(_main.SimulationSpeed, 0f);
            _swarm.Advance(seconds);
            if (_isEmitting) _isEmitting = _clock.Advance(seconds);
            _owesStopAction = true; // only now: one that was stopped before it ever ran has not ended
        }
        if (_owesStopAction && !HasLife) End();
    }

    private void Begin()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        bool goesOn = _isPlaying && (IsPaused || (_isEmitting && _main.Loops));
        IsPaused = false;
        if (goesOn) return;
        _isPlaying = _isEmitting = true;
        _clock.Restart();
    }

    private void End()
    {
        _isPlaying = false;
        if (_main.StopAction != ParticleStopAction.None && IsLive()) return; // its children would go with it

        _owesStopAction = false;
        if (_main.StopAction == ParticleStopAction.Disable) GameObject.IsActiveSelf = false;
        else if (_main.StopAction == ParticleStopAction.Destroy) Destroy(GameObject);
    }

    private void ForEach(bool withChildren, Action<ParticleSystem> action)
    {
        action(this);
        if (withChildren) ForEachBelow(Transform, action);
    }

    private static void ForEachBelow(Transform parent, Action<ParticleSystem> action)
    {
        for (int i = 0; i < parent.ChildCount; i++)
        {
            Transform child = parent.GetChild(i);
            if (child.GetComponent<ParticleSystem>() is { } system) action(system);
            ForEachBelow(child, action);
        }
    }

    private static bool IsAnyLiveBelow(Transform parent)
    {
        for (int i = 0; i < parent.ChildCount; i++)
        {
            Transform child = parent.GetChild(i);
            if (child.GetComponent<ParticleSystem>() is { HasLife: true } || IsAnyLiveBelow(child)) return true;
        }
        return false;
    }
}
