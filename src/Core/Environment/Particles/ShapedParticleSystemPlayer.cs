namespace Framework.Extensions;

/// <summary>Plays particles from all over an outline, like foam on a head, with a sound; and lets them thin out.</summary>
[Saved]
public class ShapedParticleSystemPlayer
{
    private const string NOT_PLAYED = "received. Particle will not be played!";

    private static readonly Wait _halfLife = Wait.Seconds(1);

    public ParticleSystemEntity? particleEntity;
    public AudioClip? audioClip;
    public float stopDelay = 5; // seconds from the last particle to the end of a slow stop
    public ParticleShapeType shapeType = ParticleShapeType.Mesh;
    public ParticleMeshShapeType meshShapeType = ParticleMeshShapeType.Triangle;

    private bool _shouldDestroyParticles;
    private Mesh? _ownMesh;

    public AudioController? AudioController { get; private set; }

    public void PlayParticle(PolygonCollider2D? collider, Vector3? position = null)
    {
        if (collider == null || particleEntity == null) Warn($"null PolygonCollider2D or ParticleEntity {NOT_PLAYED}");
        else PlayOwn(EmitterMeshes.Of(collider), position ?? collider.Transform.Position);
    }

    public void PlayParticle(SpriteRenderer? renderer, Vector3? position = null)
    {
        if (renderer == null || renderer.Sprite == null || particleEntity == null)
            Warn($"null SpriteRenderer or ParticleEntity {NOT_PLAYED}");
        else PlayOwn(EmitterMeshes.Of(renderer.Sprite), position ?? renderer.Transform.Position);
    }

    public void PlayParticle(Mesh? mesh)
    {
        if (mesh == null) Warn($"null Mesh {NOT_PLAYED}");
        else if (particleEntity == null) Warn("missing particle entity!");
        else
        {
            ParticleSystem system = particleEntity.GeneratedParticleSystem;
            ParticleShape shape = system.Shape;
            shape.IsEnabled = true;
            shape.Type = shapeType;
            shape.MeshShapeType = meshShapeType;
            shape.Mesh = mesh;
            system.Play();
            StartSound(particleEntity.Transform);
        }
    }

    /// <summary>A slow stop runs on the owner, and leaves the rate low until the entity sets its emission again.</summary>
    public void StopParticle(bool instant, Behaviour? owner = null)
    {
        if (particleEntity == null) return;
        if (instant || owner == null || !owner.IsActiveAndEnabled)
        {
            StopParticlesAndSound();
            return;
        }
        _shouldDestroyParticles = true;
        owner.StartRoutine(IE_ThinOut(particleEntity.GeneratedParticleSystem));
    }

    public void CancelStopParticle() => _shouldDestroyParticles = false;

    public void StopParticlesAndSound()
    {
        _shouldDestroyParticles = false;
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
        PlayParticle(_ownMesh = mesh);
        particleEntity!.GeneratedParticleSystem.Transform.Position = position;
    }

    private void StartSound(Transform place)
    {
        if (audioClip == null) return;
        if (AudioController == null)
            AudioController = SoundManager.GetSoundManager()?.Allocate(audioClip, lockController: false, is3D: true, place);
        if (AudioController is { IsPlaying: false }) AudioController.Play();
    }

    private IEnumerator IE_ThinOut(ParticleSystem system)
    {
        float rate = system.Emission.RateOverTime.Constant;
        while (system != null && system.IsPlaying && system.ParticleCount > 0)
        {
            if (!_shouldDestroyParticles) yield break;
            system.Emission.RateOverTime = rate /= 2;
            yield return _halfLife;
        }
        yield return Wait.Seconds(stopDelay);
        StopParticlesAndSound();
    }

    private void Warn(string what) => Debug.LogWarning($"{GetType().Name} {what}");
}
