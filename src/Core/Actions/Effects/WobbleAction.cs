namespace Framework.Actions;

/// <summary>Lets its target swing about its present position, angle or scale.</summary>
public abstract class WobbleAction : TimedAction
{
    /// <summary>The module that does the swinging.</summary>
    protected abstract ActionModuleWobble Wobble { get; }

    protected sealed override ActionModule Effect => Wobble;

    /// <summary>Moves the target to the module's <see cref="ActionModuleWobble.origin"/>.</summary>
    /// <param name="revertSpeed">Units, degrees or factors a second. Later reverts keep this speed.</param>
    public void Revert(float revertSpeed)
    {
        if (!IsEnabled) return;
        Wobble.revertSpeed = revertSpeed;
        Revert();
    }

    /// <summary>
    /// Lets an endless swing finish its present round, so that the target rests where it began. A revert doesn't do: it goes to a fixed
    /// position or angle in the world, which is wrong for a part of something that was moved or tilted meanwhile.
    /// </summary>
    public void Settle()
    {
        if (!IsEnabled) return;
        Wobble.Settle();
        isOn = false;
    }

    protected override void HaltEffect(bool finish) => Wobble.Halt();
}
