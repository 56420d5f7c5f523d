namespace Framework.Utility;

/// <summary>A moment that is told twice, to code and to wiring, in the order of the arguments.</summary>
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
