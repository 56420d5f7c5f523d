namespace Framework.Utility;

/// <summary>What all wired events have in common: a list of listeners, which is saved with the component that raises the event.</summary>
public abstract class FrameworkEventBase
{
    /// <summary>
    /// Results full of nulls, by their length. Nearly all listeners return nothing, and some events are raised again and again, so each
    /// length has one array for all.
    /// </summary>
    private static readonly Dictionary<int, object?[]> _emptyResults = [];

    public FrameworkEventListener[] listeners = [];

    /// <summary>Calls all listeners, one after the other.</summary>
    /// <returns>What each listener has returned. Don't change this array: other events may share it.</returns>
    protected object?[] Raise(params ReadOnlySpan<object?> arguments)
    {
        FrameworkEventListener?[] called = listeners ?? []; // null in some saves; and a listener may replace the array while it is called
        object?[]? results = null;
        for (int i = 0; i < called.Length; i++)
        {
            if (called[i]?.Invoke(arguments) is not { } result) continue;
            results ??= new object?[called.Length];
            results[i] = result;
        }
        return results ?? GetEmptyResults(called.Length);
    }

    private static object?[] GetEmptyResults(int length)
    {
        if (!_emptyResults.TryGetValue(length, out object?[]? results))
        {
            results = new object?[length];
            _emptyResults.Add(length, results);
        }
        return results;
    }
}

/// <summary>
/// A wired event that passes values on to its listeners. The types of these values are not saved, so it tells them to its listeners after
/// each load.
/// </summary>
public abstract class TypedFrameworkEvent : FrameworkEventBase, ISaveCallbacks
{
    /// <summary>Returns the types of the values that are passed on, in their order.</summary>
    public abstract Type[] TypeProvider();

    public void BeforeSave() { }

    public void AfterLoad()
    {
        foreach (FrameworkEventListener? listener in listeners ?? []) listener?.dynamicTypesProvider = TypeProvider;
    }
}
