namespace Framework.Ads;

/// <summary>Lets other threads run code on the main thread. The game creates the only instance when it starts.</summary>
public class Dispatcher : Behaviour
{
    private const int EXPECTED_ACTIONS = 8; // in one frame; both lists grow if there are more

    private static readonly Lock _lock = new();
    private static Dispatcher? _instance;
    private static List<Action> _backlog = new(EXPECTED_ACTIONS); // handed over, and not run yet; only used within the lock
    private static List<Action> _actions = new(EXPECTED_ACTIONS); // being run in this frame
    private static volatile bool _queued; // the backlog contains something, which can be asked without the lock

    /// <summary>Runs an action in the next frame. Actions run in the order in which they were handed over.</summary>
    public static void RunOnMainThread(Action action)
    {
        lock (_lock)
        {
            _backlog.Add(action);
            _queued = true;
        }
    }

    protected override void Update(float seconds)
    {
        if (!_queued) return;
        lock (_lock)
        {
            (_backlog, _actions) = (_actions, _backlog);
            _queued = false;
        }

        // Outside the lock, because an action may hand over another one.
        foreach (Action action in _actions) Guarded.Call(action);
        _actions.Clear();
    }

    [AfterFirstScene]
    private static void Create()
    {
        if (_instance != null) return;
        _instance = new GameObject(nameof(Dispatcher)).AddComponent<Dispatcher>();
        SurviveSceneLoads(_instance);
    }

    [WhenGameEnds]
    private static void Reset()
    {
        lock (_lock)
        {
            _backlog.Clear();
            _actions.Clear();
            _instance = null;
            _queued = false;
        }
    }
}
