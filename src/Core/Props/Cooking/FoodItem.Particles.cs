namespace Framework.Extensions;

// Particles: the crumbs and the steam of the food. All food of a kind may share one template of them.
public sealed partial class FoodItem
{
    private Dictionary<ParticleSystemEntity, ParticleSystemEntity> CopiesOfParticles => field ??= []; // each under its template

    /// <summary>Plays particles of the food, or a copy of them if they are a template.</summary>
    private void Play(ParticleSystemEntity? particles)
    {
        if (particles == null) return;
        bool isTemplate = !particles.GameObject.Scene.IsValid;
        if (!isTemplate)
        {
            particles.Play();
            return;
        }
        if (!CopiesOfParticles.TryGetValue(particles, out ParticleSystemEntity? copy))
        {
            copy = CopyOf(particles);
            CopiesOfParticles[particles] = copy;
        }
        copy.OrNone()?.Play();
    }

    private ParticleSystemEntity CopyOf(ParticleSystemEntity template)
    {
        ParticleSystemEntity copy = Clone(template, Transform);
        copy.GameObject.HideFlags = NEVER_SAVE;
        copy.Transform.LocalXY = _box!.Offset;

        // The middle of the food's box is not always that of the part which is eaten: a marshmallow is at the end of its stick.
        if (Bites?.target.OrNone()?.GetComponent<SpriteRenderer>() is { } eaten) copy.Transform.PositionXY = eaten.Bounds.Center.XY();
        return copy;
    }
}
