namespace Framework.Core.Managers;

/// <summary>Plays the jingle with which the game starts, and the music of the main menu.</summary>
internal sealed class MainMusic(SoundManager? sounds)
{
    private const float FADE_SECONDS = 1;

    private AudioController? _music; // null while the music is stopped
    private bool _isFading;
    private bool _hasPlayedJingle;

    private bool IsPlaying => _music != null && _music.IsPlaying;

    /// <summary>Plays the jingle, unless it was played before.</summary>
    /// <returns>False if there is no jingle to play.</returns>
    public bool TryToPlayJingle()
    {
        if (_hasPlayedJingle) return true;
        if (sounds?.Play(sounds.soundManagerData.gameStartSound) is not { } jingle) return false;
        jingle.DestroyWhenFinished = true;
        _hasPlayedJingle = true;
        return true;
    }

    /// <summary>Starts the music from its beginning, unless it is playing already.</summary>
    /// <param name="delay">Seconds until it starts.</param>
    public void Play(float delay)
    {
        // Music that fades out still counts as playing. It is replaced, or a child who comes straight back to the main menu would hear
        // none.
        if (IsPlaying && !_isFading) return;
        Stop();
        _music = sounds?.Play(sounds.soundManagerData.gameMainMusic, volume: 1, delay, loop: true);
        _music?.DestroyWhenFinished = false;
    }

    public void FadeOut()
    {
        if (!IsPlaying || _isFading) return;
        _isFading = true;
        _music!.DestroyWhenFinished = true;
        _music.FadeOut(FADE_SECONDS);
    }

    /// <summary>Ends the music at once.</summary>
    public void Stop()
    {
        if (_music != null)
        {
            _music.Stop();
            Object.DestroyNow(_music.GameObject);
        }
        _music = null;
        _isFading = false;
    }
}
