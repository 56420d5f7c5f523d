namespace Framework.Actions;

/// <summary>A moment that is told twice: first to code, then to wiring.</summary>
internal static class EventPair
{
    public static void Raise(Action? code, FrameworkEvent? wired)
    {
        code?.Invoke();
        wired?.Invoke();
    }
}
