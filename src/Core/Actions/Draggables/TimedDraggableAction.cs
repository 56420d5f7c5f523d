namespace Framework.Actions;

/// <summary>A thing's own action whose effect takes time, and is taken up again if the room is left meanwhile.</summary>
public abstract class TimedDraggableAction : DraggableActionBase, IWorksOnPeople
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

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Effect.UninitSaveLoad();
    }

    public override void Execute()
    {
        if (!IsEnabled) return;
        isOn = true;
        Effect.Execute(Target, property);
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        Effect.Revert(Target, property);
    }

    // It ends in what it does: a pair of scissors cuts, and a cup only tilts.
    bool IWorksOnPeople.FinishWork()
    {
        if (!isOn || Effect.ExecuteEnded is not { listeners.Length: > 0 }) return false;
        if (Place?.GetComponent<Socket>()?.HasTag(SocketTagValues.OnBodies) != true) return false;
        if (Effect.tweenProgress >= 0) Halt(finish: true);
        return true;
    }

    /// <summary>Stops the effect; some kinds jump to its end if asked to finish.</summary>
    public void Halt(bool finish)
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
