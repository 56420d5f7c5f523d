namespace Framework.Core;

/// <summary>
/// Lets a tween change the colour that a lit renderer has by day. A tween knows nothing about light. So this happens in each frame:
/// <list type="number">
/// <item>Before the update, the renderer gets its colour by day.</item>
/// <item>The tween makes a step: it reads this colour, and writes another one.</item>
/// <item>The other colour becomes the one by day, and the renderer is lit again.</item>
/// </list>
/// </summary>
public sealed class FlatLightUpdateSubscriber
{
    private readonly Tween _tween;
    private readonly ManagerRunner _runner;
    private readonly FlatLightBase _receiver; // lights the renderer
    private readonly int _rendererIndex; // in the receiver's list

    private FlatLightUpdateSubscriber(Tween tween, ManagerRunner runner, FlatLightBase receiver, int rendererIndex)
    {
        _tween = tween;
        _runner = runner;
        _receiver = receiver;
        _rendererIndex = rendererIndex;

        // Until the delay is over, only this renderer is held, and the receiver lights the others. All tweens of a receiver share one
        // delay: that of the latest.
        receiver.tweenerDelay = tween.Delay;
        receiver.tweenerTime = Time.Now;
        receiver.TweenerBeforeUpdate(rendererIndex); // the tween may make its first step in this frame

        runner.OnBeforeUpdate += ShowUnlit;
        runner.OnAfterUpdate += LightAgain;
        receiver.onDestroyed += Unsubscribe;
        tween.Stepped += TakeOverColor;
        tween.Completed += Unsubscribe;
        tween.Killed += Unsubscribe;
    }

    /// <summary>The tween has ended, and this object no longer listens to anything.</summary>
    public event Action<FlatLightUpdateSubscriber>? onShouldBeDestroyed;

    /// <returns>Null if the tween isn't running, or if the component isn't a renderer that is lit.</returns>
    internal static FlatLightUpdateSubscriber? TryCreate(Tween? tween, Component? component)
    {
        if (tween is not { IsActive: true } || component == null) return null;
        if (ManagerRunner.FindManagerRunner() is not { } runner) return null;
        if (FlatLightBase.GetReceiver(component.Transform) is not { } receiver) return null;
        int index = receiver.RendererIndexInMyList(component);
        return index >= 0 ? new FlatLightUpdateSubscriber(tween, runner, receiver, index) : null;
    }

    private void ShowUnlit()
    {
        if (_tween.IsActive && _receiver != null) _receiver.TweenerBeforeUpdate(_rendererIndex);
        else Unsubscribe();
    }

    private void TakeOverColor() => _receiver.OrNone()?.TweenerAfterUpdate(_rendererIndex);

    /// <summary>
    /// Lights the renderer again, if no step of the tween has led to that in this frame, for example because it is paused.
    /// </summary>
    private void LightAgain() => _receiver.OrNone()?.TweenerRest(_rendererIndex);

    private void Unsubscribe()
    {
        LightAgain(); // or the renderer would stay held by the tween, and never be lit again
        _runner.OnBeforeUpdate -= ShowUnlit;
        _runner.OnAfterUpdate -= LightAgain;
        _receiver.onDestroyed -= Unsubscribe;
        _tween.Stepped -= TakeOverColor;
        _tween.Completed -= Unsubscribe;
        _tween.Killed -= Unsubscribe;
        onShouldBeDestroyed?.Invoke(this);
    }
}
