namespace Framework.Actions;

/// <summary>An action whose effect takes time, and is taken up again if the room is left in the middle of it.</summary>
public abstract class TimedAction : ActionBase
{
    public ActionBasicProperty property = new();

    protected abstract ActionModule Effect { get; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        property ??= new();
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

    /// <summary>Stops the effect; some kinds jump to its end if asked to finish.</summary>
    public virtual void Halt(bool finish)
    {
        if (IsEnabled) HaltEffect(finish);
    }

    /// <summary>The next run tells of neither its start nor its end.</summary>
    public void NoEventsNextRound() => Effect.noEventsNextRound = true;

    public void SetDuration(float duration) => property.duration = duration;

    public void SetRandomDuration(float duration1, float duration2) => property.duration = Chance.Range(duration1, duration2);

    /// <summary>Shares the caller's object from now on.</summary>
    public void SetProperties(ActionBasicProperty property) => this.property = property;

    protected abstract void HaltEffect(bool finish);
}
