namespace Framework.Actions;

/// <summary>Does one thing to a target and can undo it; it remembers with the room which of the two it did last.</summary>
public abstract class ActionBase : Behaviour
{
    public Transform? target; // its own transform, if left out
    [Saved] private bool _isOn;

    public bool isOn { get => _isOn; set => _isOn = value; }

    protected override void WhenCreated()
    {
        if (target == null) target = Transform;
    }

    protected override void WhenDestroyed() => IsEnabled = false;

    public virtual void Execute() => isOn = true;

    public virtual void Revert() => isOn = false;

    public virtual void ExecuteRevert()
    {
        if (isOn) Revert();
        else Execute();
    }

    /// <summary>Takes effect at the next execute or revert.</summary>
    public virtual void SetTarget(Transform? target) => this.target = target;

    /// <summary>Does again what was done last before the room was saved.</summary>
    protected void ApplySavedState()
    {
        if (isOn) Execute();
        else Revert();
    }
}
