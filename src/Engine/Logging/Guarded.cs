namespace Engine;

/// <summary>Calls foreign code so that an exception ends that call only: it is logged, and the frame goes on.</summary>
public static class Guarded
{
    public static void Call(Action? action, Object? context = null)
    {
        try { action?.Invoke(); }
        catch (Exception exception) { Log.Exception(exception, context); }
    }

    /// <summary>The same with an argument, so that a static lambda serves and nothing is allocated.</summary>
    public static void Call<T>(Action<T>? action, T argument, Object? context = null)
    {
        try { action?.Invoke(argument); }
        catch (Exception exception) { Log.Exception(exception, context ?? argument as Object); }
    }

    /// <summary>Calls every handler of an event, also those after one that fails.</summary>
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
