namespace Engine;

/// <summary>
/// Steam, sparks or rain: emits many small pictures, which fly and fade. Its settings are in groups, such as <see cref="Main"/> and
/// <see cref="Emission"/>. A <see cref="ParticleSystemRenderer"/> on the same object draws the particles.
/// </summary>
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

    // A system first emits, then only its last particles live on, and then it ends. It plays during all of this.
    private bool _isPlaying;
    private bool _isEmitting;
    private bool _isStopActionDue; // it has run and not yet ended, so ParticleMain.StopAction is still to come

    public ParticleSystem()
    {
        _swarm = new ParticleSwarm(this);
        _clock = new EmitterClock(this, _swarm);
    }

    /// <summary>How long the system runs, and what each particle starts with.</summary>
    public ParticleMain Main => _main;

    /// <summary>How many particles the system emits.</summary>
    public ParticleEmission Emission => _emission;

    /// <summary>Where particles start, and in which direction.</summary>
    public ParticleShape Shape => _shape;

    /// <summary>A wind that pushes the living particles.</summary>
    public ParticleForce ForceOverLife => _forceOverLife;

    /// <summary>Multiplies each particle's colour, from the beginning (0) to the end (1) of its life.</summary>
    public Gradient? ColorOverLife { get => _colorOverLife; set => _colorOverLife = value; }

    /// <summary>Multiplies each particle's size, from the beginning (0) to the end (1) of its life.</summary>
    public AnimationCurve? SizeOverLife { get => _sizeOverLife; set => _sizeOverLife = value; }

    public ParticleSystemRenderer Renderer => GetComponent<ParticleSystemRenderer>()!;

    /// <summary>Whether the system was played, and neither stopped nor paused since, nor has come to its end.</summary>
    public bool IsPlaying => _isPlaying && !IsPaused;

    public bool IsEmitting => _isEmitting && !IsPaused;

    public bool IsPaused { get; private set; }

    public int ParticleCount => _swarm.Living.Length;

    /// <summary>The living particles, oldest first. The span is only valid until the next frame.</summary>
    public ReadOnlySpan<Particle> Particles => _swarm.Living;

    private bool IsLiveItself => _isEmitting || ParticleCount > 0;

    /// <summary>Returns whether there are living particles, or more to come.</summary>
    public bool IsLive(bool withChildren = true) => IsLiveItself || (withChildren && IsAnyLiveBelow(Transform));

    /// <summary>
    /// Starts to emit, or goes on after a pause. A system that doesn't loop starts again from the beginning. Living particles stay.
    /// </summary>
    public void Play(bool withChildren = true) => ForEach(withChildren, static system => system.PlayItself());

    /// <summary>Stops emitting. Living particles fly on until their time is over.</summary>
    public void Stop(bool withChildren = true) =>
        ForEach(withChildren, static system => system._isPlaying = system._isEmitting = system.IsPaused = false);

    /// <summary>Holds all particles still until the system is played or stopped.</summary>
    public void Pause(bool withChildren = true) =>
        ForEach(withChildren, static system => system.IsPaused = system.IsLiveItself);

    /// <summary>
    /// Emits at once what is due by now, such as a burst, where the system is now. Call it before moving the system away in the frame
    /// in which it was played.
    /// </summary>
    public void EmitDue() => Step(seconds: 0);

    /// <summary>Removes all living particles. The system goes on emitting if it was.</summary>
    public void Clear(bool withChildren = true) => ForEach(withChildren, static system => system._swarm.Clear());

    protected override void WhenEnabled()
    {
        ParticleSystems.Active.Add(this);
        if (_main.PlaysOnStart) PlayItself();
    }

    protected override void WhenDisabled()
    {
        ParticleSystems.Active.Remove(this);
        _swarm.Clear();
        _isPlaying = _isEmitting = IsPaused = _isStopActionDue = false;
    }

    /// <summary>Moves all particles and emits new ones. Called once a frame.</summary>
    internal void Step(float seconds)
    {
        if (IsPaused) return;
        if (IsLiveItself)
        {
            seconds *= MathF.Max(_main.SimulationSpeed, 0f);
            _swarm.Advance(seconds);
            if (_isEmitting) _isEmitting = _clock.Advance(seconds);
            _isStopActionDue = true; // set only here: a system that is stopped before its first step has no end
        }
        if (_isStopActionDue && !IsLiveItself) End();
    }

    private void PlayItself()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        bool isResuming = _isPlaying && IsPaused;
        bool isLooping = _isPlaying && _isEmitting && _main.Loops;
        IsPaused = false;
        if (isResuming || isLooping) return;
        _isPlaying = _isEmitting = true;
        _clock.Restart();
    }

    private void End()
    {
        _isPlaying = false;
        if (_main.StopAction != ParticleStopAction.None && IsLive()) return; // the action would also end the systems below this one

        _isStopActionDue = false;
        if (_main.StopAction == ParticleStopAction.Disable) GameObject.IsActiveSelf = false;
        else if (_main.StopAction == ParticleStopAction.Destroy) Destroy(GameObject);
    }

    /// <summary>Calls an action for this system, and also for all systems below it if <paramref name="withChildren"/> is true.</summary>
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
            if (child.GetComponent<ParticleSystem>() is { IsLiveItself: true } || IsAnyLiveBelow(child)) return true;
        }
        return false;
    }
}
