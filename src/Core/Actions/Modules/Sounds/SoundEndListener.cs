namespace Framework.Actions;

/// <summary>Calls <paramref name="ended"/> once, at the next end of the sound that it listens to.</summary>
[NotSaved]
public sealed class SoundEndListener(Action ended)
{
    private AudioController? _controller; // of the sound that is listened to

    private Action<AudioController> Handler => field ??= Controller_OnSoundEnd; // kept, so that playing a sound allocates nothing

    /// <summary>Listens to a sound, and no longer to the one before.</summary>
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
