namespace Engine;

/// <summary>
/// Calls code of components and event handlers. If it throws an exception, that is logged, and the caller goes on. So a fault in one
/// component never stops the game.
/// </summary>
public static class Guarded
{
    /// <param name="context">The object to which the code belongs. The log names it with an exception.</param>
    public static void Call(Action? action, Object? context = null)
    {
        try { action?.Invoke(); }
        catch (Exception exception) { Log.Exception(exception, context); }
    }

    /// <summary>
    /// Calls code with an argument. In each frame, use this with a static lambda: unlike one that captures variables, it allocates nothing.
    /// </summary>
    /// <param name="context">The object that the log names with an exception. If this is null, the log names the argument.</param>
    public static void Call<T>(Action<T>? action, T argument, Object? context = null)
    {
        try { action?.Invoke(argument); }
        catch (Exception exception) { Log.Exception(exception, context ?? argument as Object); }
    }

    /// <summary>Calls all handlers of an event. If one throws an exception, the others are still called.</summary>
    public static void CallEach(Action? handlers, Object? context = null)
    {
        foreach (Action handler in Delegate.EnumerateInvocationList(handlers)) Call(handler, context);
    }

    /// <inheritdoc cref="CallEach(Action, Object)"/>
    public static void CallEach<T>(Action<T>? handlers, T argument, Object? context = null)
    {
        foreach (Action<T> handler in Delegate.EnumerateInvocationList(handlers)) Call(handler, argument, context);
    }
}
