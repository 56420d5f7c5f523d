namespace Framework.Core;

// The sound of coming down, and of being put down.
public sealed partial class Draggable
{
    private const float LOUDEST_FALL = 2; // units

    /// <summary>Lets the surface react, and sounds like what the thing is made of, or plays the given clip.</summary>
    /// <param name="volume">Below 0: by the height of the fall; 0 is silent.</param>
    /// <param name="force">Even if this landing was to be silent.</param>
    public void PlayDropSound(Transform? droppedOn = null, float volume = -1, AudioClip? clip = null, bool force = false)
    {
        if (force || !muteNextDropsound)
        {
            float height = Maths.InverseLerp(0, LOUDEST_FALL, HasFallen);
            if (volume != 0) volume = MathF.Max(volume < 0 ? height * height : volume, minDropSoundVolume);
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
