namespace Framework.Actions;

/// <summary>A thing's own action whose effect takes time, and is taken up again if the room is left meanwhile.</summary>
public abstract class TimedDraggableAction : DraggableActionBase
{
    public ActionBasicProperty property = new();

    protected abstract ActionModule Effect { get; }

    /// <summary>Still held over them, it has ended in what it does: a pair of scissors does, and a cup only tilts.</summary>
    internal bool HasWorkedOnSomebody => isOn && Effect is { tweenProgress: < 0, ExecuteEnded.listeners.Length: > 0 } &&
        Place?.GetComponent<Socket>()?.HasTag(SocketTagValues.OnBodies) == true;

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
