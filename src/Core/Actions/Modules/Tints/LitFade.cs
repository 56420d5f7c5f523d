namespace Framework.Actions;

/// <summary>
/// Fades the colour of a sprite that is lit by a receiver. The receiver adds the light of the room to each colour on the way.
/// </summary>
/// <param name="ended">Called when the fade reaches its colour.</param>
internal sealed class LitFade(FlatLightReceiver receiver, SpriteRenderer renderer, Color color, Action? ended)
{
    private Routine? _routine;

    /// <summary>Whether the fade has reached its colour.</summary>
    public bool HasEnded { get; private set; }

    /// <param name="duration">Seconds.</param>
    /// <param name="delay">Seconds before the fade begins.</param>
    public void Start(float duration, float delay) =>
        _routine = receiver.CallFadeOriginalColor(renderer, color, duration, End, delay);

    /// <param name="finish">Whether the sprite jumps to the last colour of the fade.</param>
    public void Stop(bool finish)
    {
        if (HasEnded || _routine is not { IsRunning: true }) return;

        // The receiver could also stop the latest fade of this sprite, but another module may have begun that one.
        receiver.StopRoutine(_routine);
        if (!finish) return;
        receiver.SetOriginalColor(renderer, color);
        End();
    }

    private void End()
    {
        HasEnded = true;
        ended?.Invoke();
    }
}
