namespace Framework.Extensions;

/// <summary>
/// Plays particles that come from all over a shape, such as the foam on a head that is washed, together with a sound. Both can be stopped
/// at once, or slowly: then there are fewer and fewer particles, and the sound ends last.
/// </summary>
[Saved]
public class ShapedParticleSystemPlayer
{
    private static readonly Wait _halvingTime = Wait.Seconds(1); // during a slow stop, half as many particles appear after each such time

    public ParticleSystemEntity? particleEntity;
    public AudioClip? audioClip;
    public float stopDelay = 5; // seconds from the last particle of a slow stop to the end of the sound
    public ParticleShapeType shapeType = ParticleShapeType.Mesh;
    public ParticleMeshShapeType meshShapeType = ParticleMeshShapeType.Triangle;

    private bool _isStoppingSlowly;
    private Mesh? _ownMesh; // the last one that was created here

    public AudioController? AudioController { get; private set; }

    /// <summary>Plays the particles all over a polygon.</summary>
    /// <param name="position">The middle of the polygon. By default, it is where the polygon's object is.</param>
    public void PlayParticle(PolygonCollider2D? collider, Vector3? position = null)
    {
        if (collider == null || particleEntity == null)
        {
            Warn("null PolygonCollider2D or ParticleEntity received. Particle will not be played!");
            return;
        }
        PlayOwn(EmitterMeshes.CreateMesh(collider), particleEntity, position ?? collider.Transform.Position);
    }

    /// <summary>Plays the particles all over a sprite.</summary>
    /// <param name="position">The middle of the sprite. By default, it is where the sprite's object is.</param>
    public void PlayParticle(SpriteRenderer? renderer, Vector3? position = null)
    {
        if (renderer == null || renderer.Sprite == null || particleEntity == null)
        {
            Warn("null SpriteRenderer or ParticleEntity received. Particle will not be played!");
            return;
        }
        PlayOwn(EmitterMeshes.CreateMesh(renderer.Sprite), particleEntity, position ?? renderer.Transform.Position);
    }

    /// <summary>Plays the particles all over a mesh, where the particle system is.</summary>
    public void PlayParticle(Mesh? mesh)
    {
        if (mesh == null)
        {
            Warn("null Mesh received. Particle will not be played!");
            return;
        }
        if (particleEntity == null)
        {
            Warn("missing particle entity!");
            return;
        }
        Play(mesh, particleEntity);
    }

    /// <summary>Stops the particles and the sound, at once or slowly.</summary>
    /// <param name="instant">
    /// Whether to stop at once. A slow stop also leaves the entity with few new particles. To play it again, call <see
    /// cref="ParticleSystemEntity.SetEmissionAndShapeModules"/> first.
    /// </param>
    /// <param name="owner">The component that runs a slow stop. If there is none, or if it is inactive, this stops at once.</param>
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

    /// <summary>Ends a slow stop. If the last particle is gone already, this is too late, and the sound still ends.</summary>
    public void CancelStopParticle() => _isStoppingSlowly = false;

    /// <summary>Removes all particles and ends the sound at once.</summary>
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

    /// <summary>Plays the particles all over a mesh that was created here, and destroys the last such mesh.</summary>
    private void PlayOwn(Mesh mesh, ParticleSystemEntity particles, Vector3 position)
    {
        Object.Destroy(_ownMesh);
        _ownMesh = mesh;
        Play(mesh, particles);
        particles.GeneratedParticleSystem.Transform.Position = position;
    }

    private void Play(Mesh mesh, ParticleSystemEntity particles)
    {
        ParticleSystem system = particles.GeneratedParticleSystem;
        ParticleShape shape = system.Shape;
        shape.IsEnabled = true;
        shape.Type = shapeType;
        shape.MeshShapeType = meshShapeType;
        shape.Mesh = mesh;
        system.Play();
        StartSound(particles.Transform);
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
