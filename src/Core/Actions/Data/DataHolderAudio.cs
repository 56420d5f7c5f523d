namespace Framework.Extensions;

/// <summary>Sounds that a thing plays in turn or at random. <c>lockIt</c> changes nothing.</summary>
[Saved]
public class DataHolderAudio : DataHolderBase<AudioClip>
{
    /// <summary>Plays one clip, which does not count as reading it.</summary>
    public void Play(int index, float volume, bool is3D, bool lockIt)
    {
        if (Has(index)) PlayAudio(values[index], volume, is3D, lockIt);
    }

    public void PlayNext(float volume, bool is3D, bool lockIt) => PlayAudio(GetValue(), volume, is3D, lockIt);

    public void PlayRandom(float volume, bool is3D, bool lockIt) => PlayAudio(GetRandomValue(), volume, is3D, lockIt);

    public void PlayAudio(AudioClip? clip, float volume, bool is3D, bool lockIt) =>
        SoundManager.GetSoundManager()?.Play(clip, volume, is3D: is3D, target: Transform, distance: 1);
}
