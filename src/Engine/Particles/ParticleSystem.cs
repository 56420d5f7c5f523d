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

    // A system can be paused at any stage while it has particles, even when it is stopped.
    private Stage _stage;

    private bool _isStopActionDue; // the system has run and not yet ended, so ParticleMain.StopAction is still to come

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
    public bool IsPlaying => _stage != Stage.Stopped && !IsPaused;

    public bool IsEmitting => _stage == Stage.Emits && !IsPaused;

    /// <summary>Whether the system is held still, at whichever stage it is.</summary>
    public bool IsPaused { get; private set; }

    public int ParticleCount => _swarm.Living.Length;

    /// <summary>The living particles, oldest first. The span is only valid until the next frame.</summary>
    public ReadOnlySpan<Particle> Particles => _swarm.Living;

    private bool EmitsOrHasParticles => _stage == Stage.Emits || ParticleCount > 0;

    /// <summary>Returns whether there are living particles, or more to come.</summary>
    public bool IsLive(bool withChildren = true) => EmitsOrHasParticles || (withChildren && IsAnyLiveBelow(Transform));

    /// <summary>
    /// Starts to emit, or goes on after a pause. A system that doesn't loop starts again from the beginning. Living particles stay.
    /// </summary>
    public void Play(bool withChildren = true) => ForEach(withChildren, static system => system.PlayItself());

    /// <summary>Stops emitting. Living particles fly on until their time is over.</summary>
    public void Stop(bool withChildren = true) => ForEach(withChildren, static system => system.StopItself());

    /// <summary>Holds all particles still until the system is played or stopped. A system that isn't live can't be paused.</summary>
    public void Pause(bool withChildren = true) =>
        ForEach(withChildren, static system => system.IsPaused = system.EmitsOrHasParticles);

    /// <summary>
    /// Emits at once what is due by now, such as a burst, where the system is now. Call it before moving the system away in the frame
    /// in which it was played.
    /// </summary>
    public void EmitDue() => Step(seconds: 0); // so no living particle moves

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
        StopItself();
        _isStopActionDue = false;
    }

    /// <summary>Moves all particles and emits new ones. Called once a frame.</summary>
    internal void Step(float seconds)
    {
        if (IsPaused) return;
        if (EmitsOrHasParticles)
        {
            seconds *= MathF.Max(_main.SimulationSpeed, 0f);
            _swarm.Advance(seconds);
            if (_stage == Stage.Emits) Emit(seconds);
            _isStopActionDue = true; // set only here, so that a system that is stopped before its first step gets no stop action
        }
        if (_isStopActionDue && !EmitsOrHasParticles) TryEnd();
    }

    /// <summary>Emits what is due, and notes when that was the last of it.</summary>
    private void Emit(float seconds)
    {
        bool goesOnEmitting = _clock.Advance(seconds);
        if (!goesOnEmitting) _stage = Stage.FadesOut;
    }

    private void PlayItself()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        bool isResuming = _stage != Stage.Stopped && IsPaused;
        bool isLooping = _stage == Stage.Emits && _main.Loops;
        IsPaused = false;
        if (isResuming || isLooping) return;
        _stage = Stage.Emits;
        _clock.Restart();
    }

    private void StopItself()
    {
        _stage = Stage.Stopped;
        IsPaused = false;
    }

    /// <summary>
    /// Ends the run, and carries out the stop action. That would also end the systems below this one. So while any of them is live, this
    /// method only waits, and is called again in the next frame.
    /// </summary>
    private void TryEnd()
    {
        _stage = Stage.Stopped;
        if (_main.StopAction != ParticleStopAction.None && IsLive()) return;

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
            if (child.GetComponent<ParticleSystem>() is { EmitsOrHasParticles: true } || IsAnyLiveBelow(child)) return true;
        }
        return false;
    }

    /// <summary>
    /// A system first emits, and then fades out while its last particles live on. It plays during both. After <see cref="Stop"/>, it
    /// counts as stopped at once, though particles may still live.
    /// </summary>
    private enum Stage { Stopped, Emits, FadesOut }
}
