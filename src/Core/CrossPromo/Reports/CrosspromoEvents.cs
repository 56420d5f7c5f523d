namespace Framework.Core;

/// <summary>Tells those who are no components when the game is paused, and when it goes on.</summary>
public class CrosspromoEvents : Behaviour
{
    private static CrosspromoEvents? _instance;

    public event Action<bool>? ApplicationPause;

    public static CrosspromoEvents Instance => _instance = _instance.OrNone() ?? Create();

    public static void AddApplicationPauseListener(Action<bool> listener) => Instance.ApplicationPause += listener;

    public static void RemoveApplicationPauseListener(Action<bool> listener) => _instance.OrNone()?.ApplicationPause -= listener;

    protected override void WhenPaused(bool isPaused) => Guarded.CallEach(ApplicationPause, isPaused, this);

    private static CrosspromoEvents Create()
    {
        CrosspromoEvents relay = new GameObject(nameof(CrosspromoEvents)).AddComponent<CrosspromoEvents>();
        SurviveSceneLoads(relay);
        return relay;
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
