namespace Framework.Actions;

/// <summary>Plays and stops one sound. It tells of no end by itself: its owner listens for that.</summary>
[Saved]
public class ActionModuleAudioControl : ActionModule
{
    private const float FADE_OUT_SECONDS = 1;

    public AudioClip? clip;
    public float volume = 1;
    public bool loop;
    public bool lockController; // kept in saves; it always has a controller of its own
    public bool is3D = true;
    public bool inversed; // an execute stops it
    public bool fade;
    public float fadeDuration; // of the fade in
    public float delay; // of a start without a fade
    public bool consistentPlay; // it does not hang on the target, so it outlasts it

    public AudioController? AudioController { get => field.OrNone(); private set; }

    public void Init(Transform? target)
    {
        if (SoundManager.GetSoundManager() is not { } sounds) return;
        Transform? place = consistentPlay ? null : target.OrNone();
        AudioController = sounds.Allocate(clip, lockController, is3D, place);
        AudioController.Volume = volume;
        AudioController.Loop = loop;

        // A hidden place is not taken: the sound would come from everywhere, and go on in all other rooms.
        if (place is { GameObject.IsActiveInHierarchy: false })
        {
            AudioController.Parent = place;
            AudioController.is3D = is3D;
        }
    }

    /// <summary>Gets a controller if it has none, and says whether it has one now.</summary>
    [System.Diagnostics.CodeAnalysis.MemberNotNullWhen(true, nameof(AudioController))]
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
        if (inversed) StopSound(target);
        else PlaySound(target);
        base.Execute(target, property);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (!AudioControllerSet(target)) return;
        if (inversed) PlaySound(target);
        else StopSound(target);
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
        if (fade && AudioController.IsPlaying) AudioController.FadeOut(FADE_OUT_SECONDS); // it would start a silent one
        else AudioController.Stop();
    }

    /// <summary>Changes what the controller plays; the saved clip stays.</summary>
    public void SetAudioClip(Transform? target, AudioClip? clip)
    {
        if (AudioControllerSet(target)) AudioController.Source?.Clip = clip;
    }

    public void SetVolume(Transform? target, float volume, float duration)
    {
        this.volume = volume;
        if (AudioControllerSet(target)) AudioController.Source?.TweenVolume(volume, duration);
    }
}
