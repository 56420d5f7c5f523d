namespace Framework.Core;

/// <summary>Sounds that come from where a prop is. Without a clip or a sound manager there is none.</summary>
internal static class PropSounds
{
    public static AudioController? PlayHere(this Component prop, AudioClip? clip, float volume = 1) =>
        SoundManager.GetSoundManager()?.Play(clip, volume, is3D: true, target: prop.Transform);

    /// <summary>A silent controller, for the prop to start and stop.</summary>
    public static AudioController? AllocateHere(this Component prop, AudioClip? clip) =>
        clip == null ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, prop.Transform);

    /// <summary>The same, for a sound that goes on until it is stopped.</summary>
    public static AudioController? AllocateLoop(this Component prop, AudioClip? clip)
    {
        AudioController? loop = prop.AllocateHere(clip);
        loop?.Loop = true;
        return loop;
    }

    /// <summary>How loud it is from that sample on, for as many as there is room for: 0 to 1.</summary>
    public static float ReadLoudness(this AudioClip clip, int from, float[] samples)
    {
        clip.ReadSamples(samples, from);
        float sum = 0;
        foreach (float sample in samples) sum += MathF.Abs(sample);
        return sum / samples.Length;
    }
}
