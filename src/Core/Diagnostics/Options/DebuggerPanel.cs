namespace Framework.Diagnostics;

/// <summary>Gives the developer's console its options. As a component it is left over from a scene's making, and removes itself.</summary>
public partial class DebuggerPanel : Behaviour
{
    private static DevelopmentOptions? _developmentOptions;
    private static LocalizationOptions? _localizationOptions;

    protected override void WhenCreated() => Destroy(this);

    protected override void Start()
    {
        if (GameObject.Scene.GetComponents<DebuggerPanel>(includeInactive: true).Count > 1) DestroyNow(GameObject);
    }

    [AfterFirstScene]
    private static void DevelopmentInitializer() => DeveloperOptions.Add(_developmentOptions = new DevelopmentOptions());

    [AfterFirstScene]
    private static void LocalizataionInitializer() => DeveloperOptions.Add(_localizationOptions = new LocalizationOptions());

    [WhenGameEnds]
    private static void Reset()
    {
        _developmentOptions = null;
        _localizationOptions = null;
    }
}
