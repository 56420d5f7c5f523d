namespace Framework.Ads;

/// <summary>Runs what other threads hand over, in the next frame and in the order in which it came.</summary>
public class Dispatcher : Behaviour
{
    private const int USUAL_ACTIONS = 8;

    private static readonly Lock _lock = new();
    private static Dispatcher? _instance;
    private static List<Action> _backlog = new(USUAL_ACTIONS);
    private static List<Action> _actions = new(USUAL_ACTIONS);
    private static volatile bool _queued;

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
