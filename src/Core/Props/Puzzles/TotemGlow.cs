using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What shines on a totem in the colour that it shows: its sparks, and the white pictures among them.</summary>
internal static class TotemGlow
{
    public static void Shine(this Clickable totem, Color colour)
    {
        if (totem.GetComponentBelow<ParticleSystemEntity>() is not { } sparks) return;
        sparks.ChangeColorRecursive(colour);
        using var pictures = new Scratch<SpriteRenderer>();
        foreach (SpriteRenderer picture in sparks.GetComponentsBelow(pictures.List, includeInactive: true)) picture.SetUnlitColor(colour);
    }

    /// <summary>How long each new spark lives, in seconds: the longer, the higher they rise.</summary>
    public static void Burn(this Clickable totem, ParticleValue seconds)
    {
        using var systems = new Scratch<ParticleSystem>();
        foreach (ParticleSystem system in totem.GetComponentsBelow(systems.List, includeInactive: true))
            system.Main.StartLifetime = seconds;
    }
}
