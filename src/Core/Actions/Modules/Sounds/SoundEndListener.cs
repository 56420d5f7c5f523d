namespace Framework.Actions;

/// <summary>Hears the next end of a sound once, however often it was asked to listen.</summary>
[NotSaved]
public sealed class SoundEndListener(Action ended)
{
    private AudioController? _controller;

    private Action<AudioController> Handler => field ??= Controller_OnSoundEnd;

    public void ListenTo(AudioController? controller)
    {
        StopListening();
        _controller = controller;
        _controller?.OnSoundEnd += Handler;
    }

    public void StopListening()
    {
        _controller?.OnSoundEnd -= Handler;
        _controller = null;
    }

    private void Controller_OnSoundEnd(AudioController controller)
    {
        StopListening();
        ended();
    }
}
