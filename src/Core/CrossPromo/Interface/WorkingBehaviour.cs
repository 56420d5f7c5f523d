namespace Framework.Core;

/// <summary>A view that has something to wait for, and says when.</summary>
public abstract class WorkingBehaviour : Behaviour
{
    public event Action<WorkingBehaviour, bool>? StateChanged;

    public bool IsWorking { get; private set; }

    public void SetIsWorking(bool working)
    {
        if (IsWorking == working) return;
        IsWorking = working;
        StateChanged?.Invoke(this, working);
    }
}

/// <summary>Shows while a view is waiting.</summary>
public abstract class WorkIndicator : Behaviour
{
    [Saved] private WorkingBehaviour _workingBehaviour = null!;

    public WorkingBehaviour Watched { set => _workingBehaviour = value; }

    protected override void Start()
    {
        _workingBehaviour.StateChanged += WorkingBehaviour_StateChanged;
        Show(_workingBehaviour.IsWorking);
    }

    protected override void WhenDestroyed() => _workingBehaviour?.StateChanged -= WorkingBehaviour_StateChanged;

    protected abstract void Show(bool isWorking);

    private void WorkingBehaviour_StateChanged(WorkingBehaviour sender, bool working) => Show(working);
}
