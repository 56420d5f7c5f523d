namespace Framework.Core;

// The volume of the sound, and how it fades in and out.
public partial class AudioController
{
    private float _volume = 1;
    private float? _volumeBeforeFadeOut; // the volume that the sound gets back after a fade-out; null while it doesn't fade out
    private Routine? _fade;

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => Source is null ? 0 : _volume;
        set
        {
            SetSourceVolume(value);
            if (IsFadingOut) _volumeBeforeFadeOut = _volume;
        }
    }

    private bool IsFadingOut => _volumeBeforeFadeOut is not null;

    /// <summary>
    /// Raises the volume bit by bit from the present one to 1. If the sound isn't playing, it is started. To hear it fade in from silence,
    /// set <see cref="Volume"/> to 0 first.
    /// </summary>
    /// <param name="duration">Seconds from silence to the full volume.</param>
    public void FadeIn(float duration = 1)
    {
        if (Clip is not { } clip) return;
        BeginFade(IE_FadeIn(duration));
        AnnounceStart(endsAfter: clip.Length); // for the second time, if BeginFade had to start the sound
    }

    /// <summary>
    /// Lowers the volume bit by bit to 0, and stops the sound. Then the volume is as before, for the next sound. If the sound isn't
    /// playing, it is started.
    /// </summary>
    /// <param name="duration">Seconds from the full volume to silence.</param>
    public void FadeOut(float duration = 1)
    {
        if (Clip is not null) BeginFade(IE_FadeOut(duration));
    }

    /// <summary>Returns by how much the volume changes in this frame.</summary>
    private static float FadeStep(float duration) => duration > 0 ? Time.Delta / duration : 1;

    private void BeginFade(IEnumerator fade)
    {
        StopRoutine(_fade);
        if (!IsPlaying) Play();
        if (GameObject.IsActiveInHierarchy) _fade = StartRoutine(fade); // on a hidden object, the sound keeps its volume
    }

    /// <summary>Ends a fade-out: gives the next sound the volume that this one had before.</summary>
    private void RestoreVolume()
    {
        SetSourceVolume(_volumeBeforeFadeOut ?? _volume);
        _volumeBeforeFadeOut = null;
    }

    private void SetSourceVolume(float volume)
    {
        if (Source is not { } found) return;
        _volume = Maths.Clamp01(volume);
        found.Volume = _volume;
    }

    private IEnumerator IE_FadeIn(float duration)
    {
        _volumeBeforeFadeOut = null;
        while (Volume < 1)
        {
            Volume += FadeStep(duration);
            yield return null;
        }
    }

    private IEnumerator IE_FadeOut(float duration)
    {
        _volumeBeforeFadeOut ??= Volume;
        while (Volume > 0)
        {
            SetSourceVolume(Volume - FadeStep(duration));
            yield return null;
        }
        Stop(); // also ends this routine, but only after the next line
        DestroyController();
    }
}
