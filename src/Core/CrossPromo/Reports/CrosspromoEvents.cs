namespace Framework.Core;

/// <summary>Tells objects that aren't components when the game is paused and when it goes on.</summary>
public class CrosspromoEvents : Behaviour
{
    private static CrosspromoEvents? _instance;

    /// <summary>The game is paused (true) or goes on (false).</summary>
    public event Action<bool>? ApplicationPause;

    /// <summary>The only instance, which is created when it is first needed.</summary>
    public static CrosspromoEvents Instance
    {
        get
        {
            if (_instance == null) _instance = Create();
            return _instance;
        }
    }

    public static void AddApplicationPauseListener(Action<bool> listener) => Instance.ApplicationPause += listener;

    public static void RemoveApplicationPauseListener(Action<bool> listener) => _instance.OrNone()?.ApplicationPause -= listener;

    protected override void WhenPaused(bool isPaused) => Guarded.CallEach(ApplicationPause, isPaused, this);

    private static CrosspromoEvents Create()
    {
        CrosspromoEvents created = new GameObject(nameof(CrosspromoEvents)).AddComponent<CrosspromoEvents>();
        SurviveSceneLoads(created);
        return created;
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
