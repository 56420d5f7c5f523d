namespace Framework.Extensions;

/// <summary>
/// Plays particles that come from all over a shape, such as the foam on a head that is washed, together with a sound. It can also let them
/// become fewer until none is left.
/// </summary>
[Saved]
public class ShapedParticleSystemPlayer
{
    private const string NOT_PLAYED = "received. Particle will not be played!";

    private static readonly Wait _halvingTime = Wait.Seconds(1);

    public ParticleSystemEntity? particleEntity;
    public AudioClip? audioClip;
    public float stopDelay = 5; // seconds for which the sound goes on after a slow stop has let the last particle die
    public ParticleShapeType shapeType = ParticleShapeType.Mesh;
    public ParticleMeshShapeType meshShapeType = ParticleMeshShapeType.Triangle;

    private bool _isStoppingSlowly;
    private Mesh? _ownMesh; // the last one that was created here

    public AudioController? AudioController { get; private set; }

    /// <summary>Plays the particles all over a polygon.</summary>
    /// <param name="position">The middle of the polygon. By default, it is where the polygon's object is.</param>
    public void PlayParticle(PolygonCollider2D? collider, Vector3? position = null)
    {
        if (collider == null || particleEntity == null) Warn($"null PolygonCollider2D or ParticleEntity {NOT_PLAYED}");
        else PlayOwn(EmitterMeshes.CreateMesh(collider), position ?? collider.Transform.Position);
    }

    /// <summary>Plays the particles all over a sprite.</summary>
    /// <param name="position">The middle of the sprite. By default, it is where the sprite's object is.</param>
    public void PlayParticle(SpriteRenderer? renderer, Vector3? position = null)
    {
        if (renderer == null || renderer.Sprite == null || particleEntity == null)
            Warn($"null SpriteRenderer or ParticleEntity {NOT_PLAYED}");
        else PlayOwn(EmitterMeshes.CreateMesh(renderer.Sprite), position ?? renderer.Transform.Position);
    }

    /// <summary>Plays the particles all over a mesh, where the particle system is.</summary>
    public void PlayParticle(Mesh? mesh)
    {
        if (mesh == null)
        {
            Warn($"null Mesh {NOT_PLAYED}");
            return;
        }
        if (particleEntity == null)
        {
            Warn("missing particle entity!");
            return;
        }
        ParticleSystem system = particleEntity.GeneratedParticleSystem;
        ParticleShape shape = system.Shape;
        shape.IsEnabled = true;
        shape.Type = shapeType;
        shape.MeshShapeType = meshShapeType;
        shape.Mesh = mesh;
        system.Play();
        StartSound(particleEntity.Transform);
    }

    /// <summary>Stops the particles at once, or lets them become fewer until none is left.</summary>
    /// <param name="instant">
    /// If not, few particles appear from now on. <c>SetEmissionAndShapeModules</c> of the entity changes that back.
    /// </param>
    /// <param name="owner">The component that runs a slow stop. Without it, all stop at once.</param>
    public void StopParticle(bool instant, Behaviour? owner = null)
    {
        if (particleEntity == null) return;
        if (instant || owner == null || !owner.IsActiveAndEnabled)
        {
            StopParticlesAndSound();
            return;
        }
        _isStoppingSlowly = true;
        owner.StartRoutine(IE_StopSlowly(particleEntity.GeneratedParticleSystem));
    }

    /// <summary>Ends a slow stop before all particles are gone.</summary>
    public void CancelStopParticle() => _isStoppingSlowly = false;

    public void StopParticlesAndSound()
    {
        _isStoppingSlowly = false;
        if (particleEntity != null)
        {
            particleEntity.GeneratedParticleSystem.Stop();
            particleEntity.GeneratedParticleSystem.Clear();
        }
        if (audioClip != null && AudioController != null && AudioController.IsPlaying) AudioController.Stop();
    }

    private void PlayOwn(Mesh mesh, Vector3 position)
    {
        Object.Destroy(_ownMesh);
        _ownMesh = mesh;
        PlayParticle(mesh);
        particleEntity!.GeneratedParticleSystem.Transform.Position = position;
    }

    private void StartSound(Transform place)
    {
        if (audioClip == null) return;
        if (AudioController == null)
            AudioController = SoundManager.GetSoundManager()?.Allocate(audioClip, lockController: false, is3D: true, place);
        if (AudioController is { IsPlaying: false }) AudioController.Play();
    }

    private IEnumerator IE_StopSlowly(ParticleSystem system)
    {
        float rate = system.Emission.RateOverTime.Constant; // new particles per second
        while (system != null && system.IsPlaying && system.ParticleCount > 0)
        {
            if (!_isStoppingSlowly) yield break;
            rate /= 2;
            system.Emission.RateOverTime = rate;
            yield return _halvingTime;
        }
        yield return Wait.Seconds(stopDelay);
        StopParticlesAndSound();
    }

    private void Warn(string what) => Debug.LogWarning($"{GetType().Name} {what}");
}
