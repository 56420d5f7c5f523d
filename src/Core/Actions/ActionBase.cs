namespace Framework.Actions;

/// <summary>
/// A ready-made action that content wires to events, such as a slide, a tint or a sound. <see cref="Execute"/> does it to a target, and
/// <see cref="Revert"/> undoes it.
/// </summary>
public abstract class ActionBase : Behaviour
{
    public Transform? target; // what the action works on; if content leaves it out, the object that the action is on
    [Saved] private bool _isOn;

    /// <summary>
    /// Whether the action has been executed and not reverted since. Some actions also switch this off when their effect ends, such as a
    /// sound that is over.
    /// </summary>
    public bool isOn { get => _isOn; set => _isOn = value; }

    protected override void WhenCreated()
    {
        if (target == null) target = Transform;
    }

    // An event may still call a destroyed action. The subclasses do nothing while they are disabled.
    protected override void WhenDestroyed() => IsEnabled = false;

    public virtual void Execute() => isOn = true;

    public virtual void Revert() => isOn = false;

    /// <summary>Reverts the action if it is on, and executes it otherwise.</summary>
    public virtual void ExecuteRevert()
    {
        if (isOn) Revert();
        else Execute();
    }

    /// <summary>
    /// Chooses what the next <see cref="Execute"/> or <see cref="Revert"/> works on. An effect that runs already goes on as it is.
    /// </summary>
    public virtual void SetTarget(Transform? target) => this.target = target;

    /// <summary>
    /// Executes or reverts the action again, so that its target looks as it did when the room was saved. This also reverts an action that
    /// was never executed.
    /// </summary>
    protected void ApplySavedState()
    {
        if (isOn) Execute();
        else Revert();
    }
}
