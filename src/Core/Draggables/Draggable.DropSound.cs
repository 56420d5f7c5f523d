namespace Framework.Core;

// How a thing sounds when it lands or is put down.
public sealed partial class Draggable
{
    private const float LOUDEST_FALL = 2; // units: a longer fall is no louder

    /// <summary>Plays the sounds of a landing: that of the surface, and that of the thing itself.</summary>
    /// <param name="volume">From 0, which is silent, to 1. Below 0, the height of the fall decides.</param>
    /// <param name="clip">The sound of the thing. By default it is that of what the thing is made of.</param>
    /// <param name="force">Whether it sounds even if <see cref="DraggableBase.muteNextDropsound"/> asks for a silent landing.</param>
    public void PlayDropSound(Transform? droppedOn = null, float volume = -1, AudioClip? clip = null, bool force = false)
    {
        if (force || !muteNextDropsound)
        {
            float height = Maths.InverseLerp(0, LOUDEST_FALL, HasFallen);
            float wanted = volume < 0 ? height * height : volume;
            if (volume != 0) volume = MathF.Max(wanted, minDropSoundVolume);
            droppedOn.OrNone()?.GetComponent<ColliderMaterialEntity>()?.TriggerDropped(Transform, this, volume);

            if (StartDropSound(clip, volume) is { } sound)
            {
                if (clip == null) sound.Pitch = dropSoundPitch;
                sound.DestroyWhenFinished = true;
            }
        }
        muteNextDropsound = false;
    }

    private AudioController? StartDropSound(AudioClip? clip, float volume)
    {
        if (volume == 0 || SoundManager.GetSoundManager() is not { } sounds) return null;
        if (clip != null) return sounds.Play(clip, volume, is3D: true, target: Transform);
        return dropSound switch
        {
            SoundManager.DefaultDropSounds.None => null,
            SoundManager.DefaultDropSounds.Custom => sounds.Play(customDropSound, volume, is3D: true, target: Transform),
            _ => sounds.Play(dropSound, volume, is3D: true, target: Transform),
        };
    }
}
