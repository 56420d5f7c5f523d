namespace Framework.Actions;

/// <summary>One fade of a lit sprite's own colour, which its receiver runs and its maker can stop.</summary>
internal sealed class LitFade(FlatLightReceiver receiver, SpriteRenderer renderer, Color color, Action? ended)
{
    private Routine? _routine;
    private bool _hasEnded;

    public void Start(float duration, float delay) =>
        _routine = receiver.CallFadeOriginalColor(renderer, color, duration, End, delay);

    public void Stop(bool finish)
    {
        if (_hasEnded || _routine is not { IsRunning: true }) return;
        receiver.StopRoutine(_routine); // not the sprite's latest fade, which may be another module's
        if (!finish) return;
        receiver.SetOriginalColor(renderer, color);
        End();
    }

    private void End()
    {
        _hasEnded = true;
        ended?.Invoke();
    }
}
