namespace Framework.Core;

/// <summary>Shows some objects while a view is loading, such as turning dots, and others when it is done.</summary>
public class GameObjectEnabledWork : WorkIndicator
{
    [Saved] private ActiveState[] _working = [];
    [Saved] private ActiveState[] _notWorking = [];

    /// <summary>Which objects are shown and hidden while the view is loading.</summary>
    public ActiveState[] WhileWorking { set => _working = value; }

    /// <summary>Which objects are shown and hidden at all other times.</summary>
    public ActiveState[] Otherwise { set => _notWorking = value; }

    protected override void Show(bool isWorking)
    {
        foreach (ActiveState state in isWorking ? _working : _notWorking) state.SetState();
    }

    /// <summary>An object, and whether it is shown.</summary>
    public class ActiveState
    {
        public GameObject? Target;
        public bool State; // true if the object is shown

        public void SetState() => Target?.IsActiveSelf = State;
    }
}
