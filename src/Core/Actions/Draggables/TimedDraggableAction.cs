namespace Framework.Actions;

/// <summary>
/// An action of a thing whose effect takes time. If the room is saved in the middle of it, the effect is played again after the room was
/// loaded.
/// </summary>
public abstract class TimedDraggableAction : DraggableActionBase, IWorksOnPeople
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

    bool IWorksOnPeople.FinishWork()
    {
        // Scissors cut at the end of their movement, because content has wired that event. A cup only tilts, and so does no work.
        bool worksAtEnd = Effect.ExecuteEnded is { listeners.Length: > 0 };
        if (!isOn || !worksAtEnd) return false;

        // Place is only known if hovering triggers the action. Tools with another trigger have no work to finish here.
        bool isHeldAtSomebody = Place?.GetComponent<Socket>()?.HasTag(SocketTagValues.OnBodies) == true;
        if (!isHeldAtSomebody) return false;

        bool hasEnded = Effect.tweenProgress < 0;
        if (!hasEnded) Halt(finish: true);
        return true; // the tool goes back to where it was taken from
    }

    /// <summary>Stops the effect.</summary>
    /// <param name="finish">Whether the target jumps to the end of the effect. Only tints and curves do so.</param>
    public void Halt(bool finish)
    {
        if (IsEnabled) HaltEffect(finish);
    }

    /// <summary>Lets the next execute or revert raise no events.</summary>
    public void NoEventsNextRound() => Effect.noEventsNextRound = true;

    /// <param name="duration">Seconds.</param>
    public void SetDuration(float duration) => property.duration = duration;

    /// <summary>Sets the duration to a random number of seconds between two.</summary>
    public void SetRandomDuration(float duration1, float duration2) => property.duration = Chance.Range(duration1, duration2);

    /// <param name="property">Not copied: later changes of this object count too.</param>
    public void SetProperties(ActionBasicProperty property) => this.property = property;

    protected abstract void HaltEffect(bool finish);
}
