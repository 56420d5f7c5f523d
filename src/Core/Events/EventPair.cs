namespace Framework.Utility;

/// <summary>
/// Raises both events that tell of the same moment: the C# event, which components listen to, and the wired event, which content connects
/// to methods. The first argument is raised first.
/// </summary>
internal static class EventPair
{
    public static void Raise(Action? code, FrameworkEvent? wired)
    {
        code?.Invoke();
        wired?.Invoke();
    }

    public static void Raise(FrameworkEvent? wired, Action? code)
    {
        wired?.Invoke();
        code?.Invoke();
    }
}
