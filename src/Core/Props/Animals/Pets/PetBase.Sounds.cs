namespace Framework.Extensions.Pets;

// Its voice, its snoring and its steps. It keeps one controller for each clip, for as long as it lives.
public abstract partial class PetBase
{
    private AudioController?[] _tapSoundAudioControllers = []; // one for each of its calls
    private AudioController? tapSoundAudioController; // the latest
    private AudioController? sleepSoundAudioController;
    private AudioController? walkSoundAudioController;
    private AudioController? runSoundAudioController;
    private AudioController? jumpSoundAudioController;

    /// <summary>It calls, in one of its ways; if it is calling just now, it begins again.</summary>
    public void PlayTapSound()
    {
        if (tapSounds is { Length: > 0 } && tapSoundAudioController.OrNone() is not { IsPlaying: true })
        {
            int call = Chance.Range(0, tapSounds.Length);
            if (_tapSoundAudioControllers.Length != tapSounds.Length) Array.Resize(ref _tapSoundAudioControllers, tapSounds.Length);
            tapSoundAudioController = ControllerOf(tapSounds[call], ref _tapSoundAudioControllers[call], loops: false);
        }
        tapSoundAudioController.OrNone()?.Play();
    }

    public void StopTapSound() => Stop(tapSoundAudioController);

    public void PlaySleepSound() => Play(sleepAudioClip, ref sleepSoundAudioController, loops: true);

    public void StopSleepSound() => Stop(sleepSoundAudioController);

    public void PlayWalkSound() => Play(walkAudioClip, ref walkSoundAudioController, loops: true);

    public void StopWalkSound() => Stop(walkSoundAudioController);

    public void PlayRunSound() => Play(runAudioClip, ref runSoundAudioController, loops: true);

    public void StopRunSound() => Stop(runSoundAudioController);

    public void PlayJumpSound() => Play(jumpAudioClip, ref jumpSoundAudioController, loops: false);

    public void StopJumpSound() => Stop(jumpSoundAudioController);

    /// <summary>All but its voice.</summary>
    public void StopAllSounds()
    {
        StopWalkSound();
        StopRunSound();
        StopSleepSound();
        StopJumpSound();
    }

    /// <summary>Makes ready what it is heard doing by itself, so that its first snore leaves no more garbage than the next.</summary>
    protected void PrepareSounds()
    {
        _tapSoundAudioControllers = new AudioController?[tapSounds.Length];
        for (int call = 0; call < tapSounds.Length; call++)
            ControllerOf(tapSounds[call], ref _tapSoundAudioControllers[call], loops: false);
        ControllerOf(sleepAudioClip, ref sleepSoundAudioController, loops: true);
        ControllerOf(jumpAudioClip, ref jumpSoundAudioController, loops: false);
    }

    // Also one that is hidden just now, which would be heard again with the pet.
    private static void Stop(AudioController? sound) => sound.OrNone()?.Stop();

    private void Play(AudioClip? clip, ref AudioController? sound, bool loops)
    {
        if (ControllerOf(clip, ref sound, loops) is { IsPlaying: false } silent) silent.Play();
    }

    private AudioController? ControllerOf(AudioClip? clip, ref AudioController? kept, bool loops)
    {
        if (kept != null || clip == null) return kept.OrNone();
        kept = SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, Transform);
        kept?.Loop = loops;
        return kept;
    }
}
