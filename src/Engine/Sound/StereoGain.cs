namespace Engine;

/// <summary>Works out how loud a source is in the left and the right speaker.</summary>
internal static class StereoGain
{
    private const float DISTANCE_OF_FULL_PAN = 10; // units to the left or right of the listener

    /// <param name="offset">
    /// From the listener to the source. It has no depth, because the listener is mostly a camera, which is far away from everything in
    /// the room.
    /// </param>
    /// <returns>The factors for the left (x) and the right speaker (y).</returns>
    public static Vector2 Of(AudioSource source, Vector2 offset)
    {
        if (source.IsMuted) return Vector2.Zero;

        float volume = Audio.MasterVolume * source.Volume * (source.MixerGroup.OrNone()?.Volume ?? 1)
            * float.Lerp(1, DistanceGain(source, offset.Length()), source.SpatialBlend);
        float panFromPosition = Math.Clamp(offset.X / DISTANCE_OF_FULL_PAN, -1, 1) * (1 - source.Spread / 360);
        float pan = float.Lerp(source.Pan, panFromPosition, source.SpatialBlend);
        return volume * new Vector2(Math.Min(1, 1 - pan), Math.Min(1, 1 + pan));
    }

    private static float DistanceGain(AudioSource source, float distance)
    {
        float min = source.MinDistance;
        float max = source.MaxDistance;
        if (distance <= min) return 1;
        if (source.Rolloff == AudioRolloff.Logarithmic) return max <= min ? 1 : min / Math.Min(distance, max);
        if (distance >= max) return 0;

        float linear = (max - distance) / (max - min);
        return source.Rolloff == AudioRolloff.Linear ? linear : linear * linear;
    }
}
