namespace Framework.Custom;

/// <summary>The two ways in which these props sound.</summary>
internal static class FirstEpisodeSounds
{
    /// <summary>A silent loop at the prop, for it to start and stop.</summary>
    public static AudioController? AllocateLoop(this Component prop, AudioClip? clip)
    {
        if (clip == null) return null;
        AudioController? loop = SoundManager.GetSoundManager()?.Allocate(clip, lockController: false, is3D: true, prop.Transform);
        loop?.Loop = true;
        return loop;
    }

    public static void PlayOnce(AudioClip? clip)
    {
        if (clip != null) SoundManager.GetSoundManager()?.Play(clip);
    }
}
