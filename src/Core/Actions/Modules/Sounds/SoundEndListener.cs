namespace Framework.Actions;

/// <summary>Hears the next end of a sound once, however often it was asked to listen.</summary>
[NotSaved]
public sealed class SoundEndListener(Action ended)
{
    private AudioController? _controller;

    public void ListenTo(AudioController? controller)
    {
        StopListening();
        _controller = controller;
        _controller?.OnSoundEnd += Controller_OnSoundEnd;
    }

    public void StopListening()
    {
        _controller?.OnSoundEnd -= Controller_OnSoundEnd;
        _controller = null;
    }

    private void Controller_OnSoundEnd(AudioController controller)
    {
        StopListening();
        ended();
    }
}
