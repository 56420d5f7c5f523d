namespace Engine;

/// <summary>How a sound fades between its least and its greatest distance.</summary>
public enum AudioRolloff
{
    /// <summary>Half as loud at twice the distance; beyond the greatest it fades no further.</summary>
    Logarithmic = 0,
    Linear = 1,

    /// <summary>Quickly at first, then gently into silence.</summary>
    Custom = 2,
}

/// <summary>How loud a source is in each ear.</summary>
internal static class StereoGain
{
    private const float FULLY_ASIDE = 10; // units

    /// <param name="offset">From the listener to the source, without depth: the camera stands far back.</param>
    public static Vector2 Of(AudioSource source, Vector2 offset)
    {
        if (source.IsMuted) return Vector2.Zero;

        var volume = Audio.MasterVolume * source.Volume * (source.MixerGroup.OrNone()?.Volume ?? 1)
            * float.Lerp(1, Falloff(source, offset.Length()), source.SpatialBlend);
        var side = Math.Clamp(offset.X / FULLY_ASIDE, -1, 1) * (1 - source.Spread / 360);
        var pan = float.Lerp(source.Pan, side, source.SpatialBlend);
        return volume * new Vector2(Math.Min(1, 1 - pan), Math.Min(1, 1 + pan));
    }

    private static float Falloff(AudioSource source, float distance)
    {
        var (least, greatest) = (source.MinDistance, source.MaxDistance);
        if (distance <= least) return 1;
        if (source.Rolloff == AudioRolloff.Logarithmic) return greatest <= least ? 1 : least / Math.Min(distance, greatest);

        var left = distance >= greatest ? 0 : (greatest - distance) / (greatest - least);
        return source.Rolloff == AudioRolloff.Linear ? left : left * left;
    }
}
