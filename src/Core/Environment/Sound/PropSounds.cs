namespace Framework.Core;

/// <summary>Helps props to play sounds that come from where the prop is. Without a clip, these methods do nothing.</summary>
internal static class PropSounds
{
    /// <returns>What plays the sound, or null if there is no clip.</returns>
    public static AudioController? PlayHere(this Component prop, AudioClip? clip, float volume = 1) =>
        SoundManager.GetSoundManager()?.Play(clip, volume, is3D: true, target: prop.Transform);

    /// <summary>Prepares a sound that the prop will start and stop itself.</summary>
    /// <returns>What plays the sound, or null if there is no clip.</returns>
    public static AudioController? AllocateHere(this Component prop, AudioClip? clip) =>
        clip == null ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, prop.Transform);

    /// <summary>Prepares a sound that the prop will start itself, and that then repeats until the prop stops it.</summary>
    /// <returns>What plays the sound, or null if there is no clip.</returns>
    public static AudioController? AllocateLoop(this Component prop, AudioClip? clip)
    {
        AudioController? loop = prop.AllocateHere(clip);
        loop?.Loop = true;
        return loop;
    }

    /// <summary>Returns how loud a short part of a clip is on average, from 0 to 1.</summary>
    /// <param name="from">The number of the sample at which the part begins.</param>
    /// <param name="samples">Is filled with the samples of the part. Its length says how long the part is.</param>
    public static float ReadLoudness(this AudioClip clip, int from, float[] samples)
    {
        clip.ReadSamples(samples, from);
        float sum = 0;
        foreach (float sample in samples) sum += MathF.Abs(sample);
        return sum / samples.Length;
    }
}
