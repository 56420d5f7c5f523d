namespace Framework.Extensions;

/// <summary>A prop's steam, sparks or crumbs: owns a particle system, and builds it anew from its fields after a load.</summary>
[Saved]
public sealed partial class ParticleSystemEntity : Behaviour, ISaveCallbacks
{
    // A renderer setting that holds one of these leaves the renderer its own.
    private const ParticleRenderMode UNSET_MODE = (ParticleRenderMode)int.MinValue;
    private const float UNSET = float.MinValue;

    public FrameworkEvent Created = new();
    public FrameworkEvent Destroyed = new();
    public ParticleSystem? template; // brings what the fields don't say: pictures, colour and size over life, bursts
    public bool autoCreate = true;
    // Each from … to.
    public Vector2 lifetime = new(0, 1);
    public Vector2 speed = new(0, 1);
    public Vector2 size = new(0, 1);
    public Vector2 gravity = new(1, 1);
    public ParticleSpace space;
    public float simulationSpeed = 1;
    public Material? material;
    public Texture2D? image;
    // Each particle gets a mix of the two.
    public Color startColor = Color.Red;
    public Color endColor = Color.Blue;
    public bool recursiveColors;
    public Vector2 rate = new(50, 50);
    public ParticleShapeType shape;
    public float shapeRadius = 1;
    public float shapeRadiusThickness = 1;
    public float shapeRadiusDonut = 0.5f;
    public float shapeArc = 360;
    public float shapeAngle;
    public bool autoPlay = true;
    public bool loop = true;
    public float duration = 1;
    public ParticleScaling scaleMode;
    public ParticleRenderMode renderMode = UNSET_MODE;
    public float cameraVelocityScale = UNSET;
    public float velocityScale = UNSET;
    public float lengthScale = UNSET;
    public ParticleStopAction stopAction;
    public bool destroyEntityOnEnd;

    private ParticleSystem? _system;
    private ParticleSystem[] _subSystems = []; // the system in use, then all below it
    private bool _particleCreatedFromTemplate;
    private Routine? _liveCheck;

    public delegate void SystemDelegate(ParticleSystemEntity entity, ParticleSystem system, ParticleSystem[] subSystems);

    public event SystemDelegate? onCreated;
    public event SystemDelegate? onDestroyed;

    /// <summary>The system in use; if there is none yet, the first one below is adopted, or one is built.</summary>
    public ParticleSystem GeneratedParticleSystem =>
        _system.OrNone() ?? (_system = GetComponentBelow<ParticleSystem>()) ?? Build();

    /// <summary>Whether there is a system in use; asking builds none.</summary>
    public bool HasSystem => _system != null;

    public bool IsPlaying => GeneratedParticleSystem.IsPlaying;

    public bool IsEmitting => GeneratedParticleSystem.IsEmitting;

    public bool IsPaused => GeneratedParticleSystem.IsPaused;

    protected override void WhenCreated()
    {
        if (autoCreate) _ = GeneratedParticleSystem;
    }

    public void Play()
    {
        if (!IsEnabled) return;
        foreach (ParticleSystem system in LoadSubParticleSystems()) system.OrNone()?.Play();
        if (destroyEntityOnEnd && GameObject.IsActiveInHierarchy) Restart(ref _liveCheck, IE_LiveCheck());
    }

    /// <summary>No more are born; the living live out.</summary>
    public void Stop()
    {
        if (!IsEnabled) return;
        foreach (ParticleSystem system in LoadSubParticleSystems()) system.OrNone()?.Stop();
        StopRoutine(_liveCheck);
    }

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

    /// <summary>The system in use and all below it, as they were when first asked for, or now if forced.</summary>
    public ParticleSystem[] LoadSubParticleSystems(bool force = false)
    {
        ParticleSystem system = GeneratedParticleSystem;
        if (force || _subSystems.Length == 0 || _subSystems[0] != system)
            _subSystems = [.. system.GetComponentsBelow<ParticleSystem>(includeInactive: true)];
        return _subSystems;
    }

    private IEnumerator IE_LiveCheck()
    {
        while (destroyEntityOnEnd && _system != null && !HasDiedOut(_system)) yield return Wait.NextFrame;
        if (!destroyEntityOnEnd) yield break;
        Destroy(GameObject);
        onDestroyed?.Invoke(this, _system!, _subSystems);
        Destroyed?.Invoke();
    }

    private static bool HasDiedOut(ParticleSystem system) =>
        system.Main.StopAction == ParticleStopAction.Destroy && !system.IsLive();
}
