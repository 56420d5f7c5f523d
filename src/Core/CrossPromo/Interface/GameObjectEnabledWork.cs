namespace Framework.Core;

/// <summary>Switches objects on and off while a view is waiting.</summary>
public class GameObjectEnabledWork : WorkIndicator
{
    [Saved] private ActiveState[] _working = [];
    [Saved] private ActiveState[] _notWorking = [];

    public ActiveState[] WhileWorking { set => _working = value; }

    public ActiveState[] Otherwise { set => _notWorking = value; }

    protected override void Show(bool isWorking)
    {
        foreach (ActiveState state in isWorking ? _working : _notWorking) state.SetState();
    }

    public class ActiveState
    {
        public GameObject? Target;
        public bool State;

        public void SetState() => Target?.IsActiveSelf = State;
    }
}
