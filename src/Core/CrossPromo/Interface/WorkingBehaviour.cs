namespace Framework.Core;

/// <summary>A view that takes a while to load. A <see cref="WorkIndicator"/> can show that it is busy.</summary>
public abstract class WorkingBehaviour : Behaviour
{
    /// <summary>The view begins to load (true) or is done (false).</summary>
    public event Action<WorkingBehaviour, bool>? StateChanged;

    /// <summary>Whether the view is loading.</summary>
    public bool IsWorking { get; private set; }

    public void SetIsWorking(bool working)
    {
        if (IsWorking == working) return;
        IsWorking = working;
        StateChanged?.Invoke(this, working);
    }
}

/// <summary>Shows that a view is loading. Subclasses say how.</summary>
public abstract class WorkIndicator : Behaviour
{
    [Saved] private WorkingBehaviour _workingBehaviour = null!;

    /// <summary>The view. Set this before the component starts.</summary>
    public WorkingBehaviour Watched { set => _workingBehaviour = value; }

    protected override void Start()
    {
        _workingBehaviour.StateChanged += WorkingBehaviour_StateChanged;
        Show(_workingBehaviour.IsWorking);
    }

    protected override void WhenDestroyed() => _workingBehaviour?.StateChanged -= WorkingBehaviour_StateChanged;

    /// <summary>Called when the component starts, and whenever the view begins to load or is done.</summary>
    protected abstract void Show(bool isWorking);

    private void WorkingBehaviour_StateChanged(WorkingBehaviour sender, bool isWorking) => Show(isWorking);
}
