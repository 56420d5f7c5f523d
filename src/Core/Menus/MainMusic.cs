namespace Framework.Core.Managers;

/// <summary>The jingle with which the game starts, and the music of the main menu.</summary>
internal sealed class MainMusic(SoundManager? sounds)
{
    private const float FADES_OUT_IN = 1; // seconds

    private AudioController? _mainMusicController;
    private bool _isFading;
    private bool _isGameStart = true;

    private bool IsPlaying => _mainMusicController != null && _mainMusicController.IsPlaying;

    /// <summary>Plays the jingle unless it was heard already; false if there is none.</summary>
    public bool TryToGreet()
    {
        if (!_isGameStart) return true;
        if (sounds?.Play(sounds.soundManagerData.gameStartSound) is not { } jingle) return false;
        jingle.DestroyWhenFinished = true;
        _isGameStart = false;
        return true;
    }

    public void Play(float delay)
    {
        // Music that is still fading plays, but will not for long: a child who turns back at once would hear none.
        if (IsPlaying && !_isFading) return;
        Stop();
        _mainMusicController = sounds?.Play(sounds.soundManagerData.gameMainMusic, volume: 1, delay, loop: true);
        _mainMusicController?.DestroyWhenFinished = false;
    }

    public void FadeOut()
    {
        if (!IsPlaying || _isFading) return;
        _isFading = true;
        _mainMusicController!.DestroyWhenFinished = true;
        _mainMusicController.FadeOut(FADES_OUT_IN);
    }

    public void Stop()
    {
        if (_mainMusicController != null)
        {
            _mainMusicController.Stop();
            Object.DestroyNow(_mainMusicController.GameObject);
        }
        _mainMusicController = null;
        _isFading = false;
    }
}
