namespace Framework.Actions;

/// <summary>An action that swings its target about the pose that it has.</summary>
public abstract class WobbleAction : TimedAction
{
    protected abstract ActionModuleWobble Wobble { get; }

    protected sealed override ActionModule Effect => Wobble;

    /// <summary>Glides to the module's origin, at a speed that later reverts keep.</summary>
    public void Revert(float revertSpeed)
    {
        if (!IsEnabled) return;
        Wobble.revertSpeed = revertSpeed;
        Revert();
    }

    protected override void HaltEffect(bool finish) => Wobble.Halt();
}
