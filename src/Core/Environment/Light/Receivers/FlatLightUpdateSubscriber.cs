namespace Framework.Core;

/// <summary>In each frame of a colour tween, shows it the renderer unlit and has what it wrote lit before the picture.</summary>
public sealed class FlatLightUpdateSubscriber
{
    private readonly Tween tweener;
    private readonly ManagerRunner runner;
    private readonly FlatLightBase receiver;
    private readonly int renderer;

    private FlatLightUpdateSubscriber(Tween tweener, ManagerRunner runner, FlatLightBase receiver, int renderer)
    {
        this.tweener = tweener;
        this.runner = runner;
        this.receiver = receiver;
        this.renderer = renderer;
        receiver.tweenerDelay = tweener.Delay;
        receiver.tweenerTime = Time.Now;
        receiver.TweenerBeforeUpdate(renderer);

        runner.OnBeforeUpdate += BeforeUpdate;
        runner.OnAfterUpdate += Rest;
        receiver.onDestroyed += Unsubscribe;
        tweener.Stepped += AfterStep;
        tweener.Completed += Unsubscribe;
        tweener.Killed += Unsubscribe;
    }

    public event Action<FlatLightUpdateSubscriber>? onShouldBeDestroyed;

    /// <summary>None unless the tween runs and the component is lit.</summary>
    internal static FlatLightUpdateSubscriber? Follow(Tween? tweener, Component? component)
    {
        if (tweener is not { IsActive: true } || component == null || ManagerRunner.FindManagerRunner() is not { } runner)
            return null;
        FlatLightBase? receiver = FlatLightBase.GetReceiver(component.Transform);
        return receiver?.RendererIndexInMyList(component) is >= 0 and int index ? new(tweener, runner, receiver, index) : null;
    }

    private void BeforeUpdate()
    {
        if (tweener.IsActive && receiver != null) receiver.TweenerBeforeUpdate(renderer);
        else Unsubscribe();
    }

    private void AfterStep() => receiver.OrNone()?.TweenerAfterUpdate(renderer);

    private void Rest() => receiver.OrNone()?.TweenerRest(renderer);

    private void Unsubscribe()
    {
        Rest();
        runner.OnBeforeUpdate -= BeforeUpdate;
        runner.OnAfterUpdate -= Rest;
        receiver.onDestroyed -= Unsubscribe;
        tweener.Stepped -= AfterStep;
        tweener.Completed -= Unsubscribe;
        tweener.Killed -= Unsubscribe;
        onShouldBeDestroyed?.Invoke(this);
    }
}
