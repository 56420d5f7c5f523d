namespace Framework.Extensions;

/// <summary>
/// Steam, sparks, crumbs or other particles of a prop. Particle systems aren't saved. So this component creates one from its own saved
/// fields, and creates it again after each load.
/// </summary>
[Saved]
public sealed partial class ParticleSystemEntity : Behaviour, ISaveCallbacks
{
    // A setting of the renderer that has one of these values is left as the template has it.
    private const ParticleRenderMode UNSET_MODE = (ParticleRenderMode)int.MinValue;
    private const float UNSET = float.MinValue;

    // Content wires these two. The events onCreated and onDestroyed are raised at the same moments, for code.
    public FrameworkEvent Created = new();
    public FrameworkEvent Destroyed = new();

    // The system that is copied. It brings what the fields below don't say, such as its pictures, and how colour and size change over time.
    public ParticleSystem? template;

    public bool autoCreate = true; // whether the system is created with this component, and not when it is first needed

    // Each particle gets a value between x and y.
    public Vector2 lifetime = new(0, 1); // seconds
    public Vector2 speed = new(0, 1); // units per second
    public Vector2 size = new(0, 1); // units
    public Vector2 gravity = new(1, 1); // 1 is that of the room

    public ParticleSpace space;
    public float simulationSpeed = 1; // 2 is twice as fast
    public Material? material;
    public Texture2D? image;

    // Each particle gets a mix of the two colours.
    public Color startColor = Color.Red;
    public Color endColor = Color.Blue;
    public bool recursiveColors; // whether the systems below the main one get them too

    public Vector2 rate = new(50, 50); // particles per second, between x and y

    // The shape from which particles come. Not every shape uses all of these.
    public ParticleShapeType shape;
    public float shapeRadius = 1; // units
    public float shapeRadiusThickness = 1; // 0 for the rim alone, 1 for all of the inside
    public float shapeRadiusDonut = 0.5f; // units; how thick a ring is
    public float shapeArc = 360; // degrees; less is only a part of a circle
    public float shapeAngle; // degrees by which a cone widens to either side

    public bool autoPlay = true;
    public bool loop = true;
    public float duration = 1; // seconds of one loop
    public ParticleScaling scaleMode;

    // How particles are drawn. The three numbers only count for particles that are stretched in the direction in which they fly.
    public ParticleRenderMode renderMode = UNSET_MODE;
    public float cameraVelocityScale = UNSET; // how much the camera's own motion counts in the speed of a particle
    public float velocityScale = UNSET; // units by which a particle is longer, for each unit per second of its speed
    public float lengthScale = UNSET; // the length of a particle at rest, as a multiple of its size

    // What happens when the last particle has died: first to the system, and then to the object of this component. The object is only
    // destroyed if the system is, too.
    public ParticleStopAction stopAction;
    public bool destroyEntityOnEnd;

    private ParticleSystem? _system;
    private ParticleSystem[] _subSystems = []; // the main system first, and then all below it
    private bool _hasBuiltSystem; // whether this component has created the system; it may also have found one below its object
    private Routine? _liveCheck; // waits for the last particle to die

    /// <param name="subSystems">The system itself, and then all below it.</param>
    public delegate void SystemDelegate(ParticleSystemEntity entity, ParticleSystem system, ParticleSystem[] subSystems);

    public event SystemDelegate? onCreated;
    public event SystemDelegate? onDestroyed;

    /// <summary>
    /// The main particle system. If there is none yet, reading this property finds the first one below its object, or creates one.
    /// <see cref="HasSystem"/> tells whether there is one, and creates nothing.
    /// </summary>
    public ParticleSystem GeneratedParticleSystem
    {
        get
        {
            if (_system != null) return _system;
            _system = GetComponentBelow<ParticleSystem>();
            return _system ?? Build(); // sets _system
        }
    }

    public bool HasSystem => _system != null;

    // If there is no system yet, these three create one, and so do the methods below.

    public bool IsPlaying => GeneratedParticleSystem.IsPlaying;

    public bool IsEmitting => GeneratedParticleSystem.IsEmitting;

    public bool IsPaused => GeneratedParticleSystem.IsPaused;

    protected override void WhenCreated()
    {
        if (autoCreate) _ = GeneratedParticleSystem; // reading the property creates the system
    }

    /// <summary>Plays all systems. If <see cref="destroyEntityOnEnd"/> is set, the object is destroyed when they have ended.</summary>
    public void Play()
    {
        if (!IsEnabled) return;
        foreach (ParticleSystem system in LoadSubParticleSystems()) system.OrNone()?.Play();
        if (destroyEntityOnEnd && GameObject.IsActiveInHierarchy) Restart(ref _liveCheck, IE_LiveCheck());
    }

    /// <summary>
    /// Lets no more particles appear. Those that are there live on until their time is over. The object is not destroyed then.
    /// </summary>
    public void Stop()
    {
        if (!IsEnabled) return;
        foreach (ParticleSystem system in LoadSubParticleSystems()) system.OrNone()?.Stop();
        StopRoutine(_liveCheck);
    }

    /// <summary>Removes all particles.</summary>
    public void Clear()
    {
        if (!IsEnabled) return;
        foreach (ParticleSystem system in LoadSubParticleSystems()) system.OrNone()?.Clear();
    }

    public void StopAndClear()
    {
        Stop();
        Clear();
    }

    /// <summary>Returns the main system, and then all below it. They are looked for at the first call.</summary>
    /// <param name="force">Whether to look for them again.</param>
    public ParticleSystem[] LoadSubParticleSystems(bool force = false)
    {
        ParticleSystem system = GeneratedParticleSystem;
        bool isOutdated = _subSystems.Length == 0 || _subSystems[0] != system;
        if (force || isOutdated) _subSystems = [.. system.GetComponentsBelow<ParticleSystem>(includeInactive: true)];
        return _subSystems;
    }

    private IEnumerator IE_LiveCheck()
    {
        while (destroyEntityOnEnd && _system != null && !HasDiedOut(_system)) yield return Wait.NextFrame;
        if (!destroyEntityOnEnd) yield break; // it was changed meanwhile

        Destroy(GameObject); // late in this frame, so the listeners still find the object
        onDestroyed?.Invoke(this, _system!, _subSystems);
        Destroyed?.Invoke();
    }

    private static bool HasDiedOut(ParticleSystem system) =>
        system.Main.StopAction == ParticleStopAction.Destroy && !system.IsLive();
}
