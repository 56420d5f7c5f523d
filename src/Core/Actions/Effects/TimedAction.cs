namespace Framework.Actions;

/// <summary>
/// An action whose effect takes time. If the room is saved in the middle of it, the <see cref="Effect"/> is played again after the room was
/// loaded.
/// </summary>
public abstract class TimedAction : ActionBase
{
    public ActionBasicProperty property = new(); // how long the effect takes, and its delays

    /// <summary>The module that does the work.</summary>
    protected abstract ActionModule Effect { get; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        property ??= new(); // null if a save file lacks it
        Effect.SetDebugObject(GameObject);
        Effect.InitSaveLoad();
    }

    protected override void WhenDestroyed() => Effect.UninitSaveLoad();

    public override void Execute()
    {
        if (!IsEnabled) return;
        Effect.Execute(target, property);
        isOn = true;
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        Effect.Revert(target, property);
        isOn = false;
    }

    /// <summary>Stops the effect.</summary>
    /// <param name="finish">Whether the target jumps to the end of the effect. Only tints and curves do so.</param>
    public virtual void Halt(bool finish)
    {
        if (IsEnabled) HaltEffect(finish);
    }

    /// <summary>Lets the next execute or revert raise no events.</summary>
    public void NoEventsNextRound() => Effect.noEventsNextRound = true;

    /// <param name="duration">Seconds.</param>
    public void SetDuration(float duration) => property.duration = duration;

    /// <summary>Sets the duration to a random number of seconds between two.</summary>
    public void SetRandomDuration(float shortest, float longest) => property.duration = Chance.Range(shortest, longest);

    /// <param name="timing">Not copied: later changes of this object count too.</param>
    public void SetProperties(ActionBasicProperty timing) => property = timing;

    protected abstract void HaltEffect(bool finish);
}
