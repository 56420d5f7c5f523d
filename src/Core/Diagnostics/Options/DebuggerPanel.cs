namespace Framework.Diagnostics;

/// <summary>
/// Adds the options that developers see in the game's console (<see cref="OptionsConsole"/>): the version of the game, and its language.
/// </summary>
/// <remarks>
/// The options are added when the program starts, without any object. The class is a component only because older scenes still have it on
/// an object. Such a component removes itself.
/// </remarks>
public partial class DebuggerPanel : Behaviour
{
    protected override void WhenCreated() => Destroy(this);

    // If this component was not removed in time, and the scene has another one, the whole object goes.
    protected override void Start()
    {
        if (GameObject.Scene.GetComponents<DebuggerPanel>(includeInactive: true).Count > 1) DestroyNow(GameObject);
    }

    [AfterFirstScene]
    private static void AddOptions()
    {
        DeveloperOptions.Add(new DevelopmentOptions());
        DeveloperOptions.Add(new LocalizationOptions());
    }
}
