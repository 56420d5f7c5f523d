namespace Framework.Extensions;

/// <summary>Something that foams when shampoo is poured on it, such as somebody's hair.</summary>
public interface IShampooInteractor
{
    /// <summary>Returns whether a bottle of shampoo may be held here now.</summary>
    bool CanApplyShampoo();

    /// <summary>Lets foam rise for a while.</summary>
    /// <param name="entity">The foam of the bottle that was used. If it is null, this foams in its own way.</param>
    void PlayShampooParticles(ParticleSystemEntity? entity);

    /// <summary>Ends the foam.</summary>
    /// <param name="instant">True wipes the foam off at once, and false lets it thin out.</param>
    void StopShampooParticles(bool instant);

    /// <summary>Keeps foam that is thinning out from getting any thinner.</summary>
    void CancelStopShampooParticles();
}
