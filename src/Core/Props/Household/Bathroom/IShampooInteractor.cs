namespace Framework.Extensions;

/// <summary>What shampoo foams on.</summary>
public interface IShampooInteractor
{
    bool CanApplyShampoo();

    /// <summary>Foams like this, for a while.</summary>
    void PlayShampooParticles(ParticleSystemEntity? entity);

    void StopShampooParticles(bool instant);

    void CancelStopShampooParticles();
}
