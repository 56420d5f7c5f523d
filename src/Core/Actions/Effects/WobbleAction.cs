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

    /// <summary>
    /// Ends a loop softly where it began. A revert would go to a pose in the world, and leave askew what belongs to something
    /// that is tilted by now.
    /// </summary>
    public void Settle()
    {
        if (!IsEnabled) return;
        Wobble.Settle();
        isOn = false;
    }

    protected override void HaltEffect(bool finish) => Wobble.Halt();
}
