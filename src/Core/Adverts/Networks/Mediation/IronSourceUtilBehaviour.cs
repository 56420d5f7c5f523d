namespace Framework.Ads;

/// <summary>
/// Tells the mediation network when the game is paused and when it goes on. The game creates the only instance when it starts.
/// </summary>
public class IronSourceUtilBehaviour : Behaviour
{
    private static IronSourceUtilBehaviour? _instance;

    protected override void WhenPaused(bool isPaused) =>
        Platform.Current.Ads.GetNetwork(AdNetworkNames.IRON_SOURCE).SetPaused(isPaused);

    [AfterFirstScene]
    private static void Create()
    {
        _instance ??= new GameObject("IronSourceApplicationFocus").AddComponent<IronSourceUtilBehaviour>();
        SurviveSceneLoads(_instance);
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
