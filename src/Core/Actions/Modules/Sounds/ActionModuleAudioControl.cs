using System.Diagnostics.CodeAnalysis;

namespace Framework.Actions;

/// <summary>
/// Plays one sound and stops it. The module doesn't notice when the sound ends: its owner listens for that and calls
/// <see cref="ActionModule.ExecuteEnd"/>. The timing that an execute or a revert gets has no effect on the sound.
/// </summary>
[Saved]
public class ActionModuleAudioControl : ActionModule
{
    private const float FADE_OUT_SECONDS = 1;

    public AudioClip? clip;
    public float volume = 1; // from 0 to 1
    public bool loop;
    public bool lockController; // only the save format asks for this: each module has an audio controller of its own
    public bool is3D = true; // heard from where the target is
    public bool inversed; // an execute stops the sound, and a revert plays it
    public bool fade; // the sound begins and ends softly, and "delay" doesn't count
    public float fadeDuration; // seconds of the soft beginning
    public float delay; // seconds before a sound without "fade" begins
    public bool consistentPlay; // the sound isn't attached to the target, and goes on when that is hidden or destroyed

    /// <summary>What plays the sound; null before the first call.</summary>
    public AudioController? AudioController { get => field.OrNone(); private set; }

    /// <summary>Gets an audio controller from the sound manager, and attaches it to the target.</summary>
    public void Init(Transform? target)
    {
        if (SoundManager.GetSoundManager() is not { } sounds) return;
        Transform? place = consistentPlay ? null : target.OrNone();
        AudioController = sounds.Allocate(clip, lockController, is3D, place);
        AudioController.Volume = volume;
        AudioController.Loop = loop;

        // The sound manager attaches no sound to a hidden object, so this is done here. A sound that isn't attached comes from everywhere,
        // and goes on in other rooms.
        if (place is { GameObject.IsActiveInHierarchy: false })
        {
            AudioController.Parent = place;
            AudioController.is3D = is3D;
        }
    }

    /// <summary>Gets an audio controller if the module has none yet.</summary>
    /// <returns>Whether the module has one now. If not, an error is logged.</returns>
    [MemberNotNullWhen(true, nameof(AudioController))]
    public bool AudioControllerSet(Transform? target)
    {
        if (AudioController is null) Init(target);
        if (AudioController is not null) return true;
        Log.Error("You're trying to access an AudioController on a ActionModuleAudio before initialization.", debugGO);
        return false;
    }

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (!AudioControllerSet(target)) return;
        Switch(target, isOn: !inversed);
        base.Execute(target, property);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (!AudioControllerSet(target)) return;
        Switch(target, isOn: inversed);
        base.Revert(target, property);
    }

    public void PlaySound(Transform? target)
    {
        if (!AudioControllerSet(target)) return;
        if (fade) AudioController.FadeIn(fadeDuration);
        else AudioController.Play(delay);
    }

    public void StopSound(Transform? target)
    {
        if (!AudioControllerSet(target)) return;
        bool fadesOut = fade && AudioController.IsPlaying; // FadeOut would start a sound that is silent
        if (fadesOut) AudioController.FadeOut(FADE_OUT_SECONDS);
        else AudioController.Stop();
    }

    /// <summary>
    /// Plays another clip from now on. The field <see cref="clip"/> stays as it is, so the old clip is back after a load or after
    /// <see cref="Init"/>.
    /// </summary>
    public void SetAudioClip(Transform? target, AudioClip? clip)
    {
        if (AudioControllerSet(target)) AudioController.Source?.Clip = clip;
    }

    /// <summary>Changes the volume, which is saved.</summary>
    /// <param name="duration">The seconds in which the volume changes.</param>
    public void SetVolume(Transform? target, float volume, float duration)
    {
        this.volume = volume;
        if (AudioControllerSet(target)) AudioController.Source?.TweenVolume(volume, duration);
    }

    private void Switch(Transform? target, bool isOn)
    {
        if (isOn) PlaySound(target);
        else StopSound(target);
    }
}
