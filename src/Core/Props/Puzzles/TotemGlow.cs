using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The coloured glow of a totem: sparks that rise from its head, with pictures of light among them.</summary>
internal static class TotemGlow
{
    /// <summary>Gives the glow of the totem a colour.</summary>
    public static void Shine(this Clickable totem, Color colour)
    {
        if (totem.GetComponentBelow<ParticleSystemEntity>() is not { } sparks) return;
        sparks.ChangeColorRecursive(colour);
        using var pictures = new PooledList<SpriteRenderer>();
        foreach (SpriteRenderer picture in sparks.GetComponentsBelow(pictures.List, includeInactive: true)) picture.SetUnlitColor(colour);
    }

    /// <summary>Sets how long each new spark lives. The longer it lives, the higher it rises.</summary>
    public static void SetSparkSeconds(this Clickable totem, ParticleValue seconds)
    {
        using var systems = new PooledList<ParticleSystem>();
        foreach (ParticleSystem system in totem.GetComponentsBelow(systems.List, includeInactive: true))
            system.Main.StartLifetime = seconds;
    }
}
