namespace Framework.Core;

/// <summary>
/// Lets a tween change the colour of a renderer that is lit. In each frame, the renderer gets back its colour by day before the tween makes a
/// step. What the tween has written is the new colour by day, which is lit before the picture is drawn.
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
        receiver.tweenerDelay = tween.Delay; // all tweens of a receiver share one delay: that of the latest
        receiver.tweenerTime = Time.Now;
        receiver.TweenerBeforeUpdate(rendererIndex); // the tween may make its first step in this frame

        runner.OnBeforeUpdate += BeforeUpdate;
        runner.OnAfterUpdate += EndFrame;
        receiver.onDestroyed += Unsubscribe;
        tween.Stepped += AfterStep;
        tween.Completed += Unsubscribe;
        tween.Killed += Unsubscribe;
    }

    /// <summary>The tween has ended, and this no longer listens to anything.</summary>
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

    private void BeforeUpdate()
    {
        if (_tween.IsActive && _receiver != null) _receiver.TweenerBeforeUpdate(_rendererIndex);
        else Unsubscribe();
    }

    private void AfterStep() => _receiver.OrNone()?.TweenerAfterUpdate(_rendererIndex);

    /// <summary>
    /// Lights the renderer again if the tween has made no step in this frame, for example because it is paused. After a step, this does
    /// nothing.
    /// </summary>
    private void EndFrame() => _receiver.OrNone()?.TweenerRest(_rendererIndex);

    private void Unsubscribe()
    {
        EndFrame();
        _runner.OnBeforeUpdate -= BeforeUpdate;
        _runner.OnAfterUpdate -= EndFrame;
        _receiver.onDestroyed -= Unsubscribe;
        _tween.Stepped -= AfterStep;
        _tween.Completed -= Unsubscribe;
        _tween.Killed -= Unsubscribe;
        onShouldBeDestroyed?.Invoke(this);
    }
}
