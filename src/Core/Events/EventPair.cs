namespace Framework.Utility;

/// <summary>
/// Raises two events that tell of the same moment: a C# event, to which components listen, and a wired event, which content has connected
/// to methods. The event that is passed first is raised first.
/// </summary>
internal static class EventPair
{
    /// <summary>Raises the C# event, and then the wired one.</summary>
    public static void Raise(Action? code, FrameworkEvent? wired)
    {
        code?.Invoke();
        wired?.Invoke();
    }

    /// <summary>Raises the wired event, and then the C# one.</summary>
    public static void Raise(FrameworkEvent? wired, Action? code)
    {
        wired?.Invoke();
        code?.Invoke();
    }
}
