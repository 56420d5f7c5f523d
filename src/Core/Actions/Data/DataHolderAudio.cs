namespace Framework.Extensions;

/// <summary>Sounds of a thing, which it plays in turn or at random, such as the phrases of a toy robot.</summary>
/// <remarks>The parameter <c>lockIt</c> has no effect. It stays because saved events pass it.</remarks>
[Saved]
public class DataHolderAudio : DataHolderBase<AudioClip>
{
    /// <summary>Plays one sound. This doesn't change which sound <see cref="PlayNext"/> plays.</summary>
    /// <param name="index">If there is no sound with this index, nothing happens.</param>
    public void Play(int index, float volume, bool is3D, bool lockIt)
    {
        if (Has(index)) PlayAudio(values[index], volume, is3D, lockIt);
    }

    /// <summary>Plays the sound after the last one, and goes on from there at the next call.</summary>
    public void PlayNext(float volume, bool is3D, bool lockIt) => PlayAudio(GetValue(), volume, is3D, lockIt);

    public void PlayRandom(float volume, bool is3D, bool lockIt) => PlayAudio(GetRandomValue(), volume, is3D, lockIt);

    /// <param name="is3D">Whether the sound is heard from where the thing is.</param>
    public void PlayAudio(AudioClip? clip, float volume, bool is3D, bool lockIt) =>
        SoundManager.GetSoundManager()?.Play(clip, volume, is3D: is3D, target: Transform, distance: 1);
}
