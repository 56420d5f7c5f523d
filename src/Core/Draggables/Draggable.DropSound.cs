namespace Framework.Core;

// How a thing sounds when it lands or is put down.
public sealed partial class Draggable
{
    private const float LOUDEST_FALL = 2; // units: a longer fall is no louder

    /// <summary>Plays the sounds of a landing: that of the surface, and that of the thing itself.</summary>
    /// <param name="volume">
    /// From 0, which is silent, to 1. A volume below <see cref="DraggableBase.minDropSoundVolume"/> is raised to that. Below 0, the height
    /// of the fall decides.
    /// </param>
    /// <param name="clip">The sound of the thing. By default it is that of what the thing is made of.</param>
    /// <param name="force">Whether it sounds even if <see cref="DraggableBase.muteNextDropsound"/> asks for a silent landing.</param>
    public void PlayDropSound(Transform? droppedOn = null, float volume = -1, AudioClip? clip = null, bool force = false)
    {
        if (force || !muteNextDropsound)
        {
            float loudness = FindLoudness(volume);
            droppedOn.OrNone()?.GetComponent<ColliderMaterialEntity>()?.TriggerDropped(Transform, this, loudness);
            PlayOwnSound(clip, loudness);
        }
        muteNextDropsound = false; // silence is asked for one landing only
    }

    private float FindLoudness(float volume)
    {
        if (volume == 0) return 0;

        float fall = Maths.InverseLerp(0, LOUDEST_FALL, FallenDistance);
        float loudness = volume < 0 ? fall * fall : volume; // squared, so that small falls are soft
        return MathF.Max(loudness, minDropSoundVolume);
    }

    private void PlayOwnSound(AudioClip? clip, float loudness)
    {
        if (loudness == 0 || SoundManager.GetSoundManager() is not { } sounds) return;
        if (clip != null)
        {
            sounds.Play(clip, loudness, is3D: true, target: Transform)?.DestroyWhenFinished = true;
            return;
        }

        AudioController? sound = dropSound switch
        {
            SoundManager.DefaultDropSounds.None => null,
            SoundManager.DefaultDropSounds.Custom => sounds.Play(customDropSound, loudness, is3D: true, target: Transform),
            _ => sounds.Play(dropSound, loudness, is3D: true, target: Transform),
        };
        sound?.Pitch = dropSoundPitch;
        sound?.DestroyWhenFinished = true;
    }
}
