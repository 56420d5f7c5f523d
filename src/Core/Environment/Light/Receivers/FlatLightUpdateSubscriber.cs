namespace Framework.Core;

/// <summary>
/// Helps a tween to change the colour of a renderer that is lit. In each frame, the renderer is shown in its colour by day before the tween
/// makes its step. What the tween has written is then taken as the new colour by day, and lit before the picture is drawn.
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
        receiver.tweenerDelay = tween.Delay;
        receiver.tweenerTime = Time.Now;
        receiver.TweenerBeforeUpdate(rendererIndex); // the tween may make its first step in this frame

        runner.OnBeforeUpdate += BeforeUpdate;
        runner.OnAfterUpdate += Rest;
        receiver.onDestroyed += Unsubscribe;
        tween.Stepped += AfterStep;
        tween.Completed += Unsubscribe;
        tween.Killed += Unsubscribe;
    }

    /// <summary>The tween has ended, so this is no longer needed.</summary>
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

    /// <summary>Lights the renderer again in a frame in which the tween has made no step, for example because it is paused.</summary>
    private void Rest() => _receiver.OrNone()?.TweenerRest(_rendererIndex);

    private void Unsubscribe()
    {
        Rest();
        _runner.OnBeforeUpdate -= BeforeUpdate;
        _runner.OnAfterUpdate -= Rest;
        _receiver.onDestroyed -= Unsubscribe;
        _tween.Stepped -= AfterStep;
        _tween.Completed -= Unsubscribe;
        _tween.Killed -= Unsubscribe;
        onShouldBeDestroyed?.Invoke(this);
    }
}
