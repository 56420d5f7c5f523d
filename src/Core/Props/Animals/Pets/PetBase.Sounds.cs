namespace Framework.Extensions.Pets;

// The sounds of a pet: its calls, its snoring, its steps and its jumps. It keeps an audio controller for each clip.
public abstract partial class PetBase
{
    private AudioController?[] _callSounds = []; // one for each clip of tapSounds
    private AudioController? _lastCall;
    private AudioController? _sleepSound;
    private AudioController? _walkSound;
    private AudioController? _runSound;
    private AudioController? _jumpSound;

    /// <summary>Makes the pet bark or miaow, with a random one of its calls. If it is calling already, that call begins again.</summary>
    public void PlayTapSound()
    {
        bool isCalling = _lastCall.OrNone() is { IsPlaying: true };
        if (tapSounds is { Length: > 0 } && !isCalling)
        {
            int call = Chance.Range(0, tapSounds.Length);
            if (_callSounds.Length != tapSounds.Length) Array.Resize(ref _callSounds, tapSounds.Length);
            _lastCall = FindOrAdd(tapSounds[call], ref _callSounds[call], loops: false);
        }
        _lastCall.OrNone()?.Play();
    }

    public void StopTapSound() => Stop(_lastCall);

    public void PlaySleepSound() => Play(sleepAudioClip, ref _sleepSound, loops: true);

    public void StopSleepSound() => Stop(_sleepSound);

    public void PlayWalkSound() => Play(walkAudioClip, ref _walkSound, loops: true);

    public void StopWalkSound() => Stop(_walkSound);

    public void PlayRunSound() => Play(runAudioClip, ref _runSound, loops: true);

    public void StopRunSound() => Stop(_runSound);

    public void PlayJumpSound() => Play(jumpAudioClip, ref _jumpSound, loops: false);

    public void StopJumpSound() => Stop(_jumpSound);

    /// <summary>Stops all sounds of the pet but its calls, which are short.</summary>
    public void StopAllSounds()
    {
        StopWalkSound();
        StopRunSound();
        StopSleepSound();
        StopJumpSound();
    }

    /// <summary>
    /// Adds the controllers of the sounds that the pet makes by itself. Otherwise, the first of each would be added while nobody touches
    /// the game, and the game must not allocate memory then. The pet walks and runs only after a tap.
    /// </summary>
    protected void PrepareSounds()
    {
        _callSounds = new AudioController?[tapSounds.Length];
        for (int call = 0; call < tapSounds.Length; call++) FindOrAdd(tapSounds[call], ref _callSounds[call], loops: false);
        FindOrAdd(sleepAudioClip, ref _sleepSound, loops: true);
        FindOrAdd(jumpAudioClip, ref _jumpSound, loops: false);
    }

    // This also stops a sound that is silent just now because the pet is hidden. It would go on when the pet is shown again.
    private static void Stop(AudioController? sound) => sound.OrNone()?.Stop();

    private void Play(AudioClip? clip, ref AudioController? sound, bool loops)
    {
        AudioController? controller = FindOrAdd(clip, ref sound, loops);
        if (controller is { IsPlaying: false }) controller.Play();
    }

    /// <summary>Returns the controller of a clip, and adds it if there is none yet.</summary>
    /// <param name="kept">The field that keeps the controller.</param>
    /// <returns>The controller, or null if there is no clip.</returns>
    private AudioController? FindOrAdd(AudioClip? clip, ref AudioController? kept, bool loops)
    {
        if (kept != null || clip == null) return kept.OrNone();
        kept = SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, Transform);
        kept?.Loop = loops;
        return kept;
    }
}
