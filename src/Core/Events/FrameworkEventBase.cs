namespace Framework.Utility;

/// <summary>What all wired events share: listeners that are saved with their owner and called in order.</summary>
public abstract class FrameworkEventBase
{
    // By their length. Nearly all listeners return nothing, and a windmill raises its event for ever.
    private static readonly Dictionary<int, object?[]> _blankResults = [];

    public FrameworkEventListener[] listeners = [];

    /// <summary>Calls every listener; each slot of the result, which is only to be read, holds what one returned.</summary>
    protected object?[] Raise(params ReadOnlySpan<object?> arguments)
    {
        FrameworkEventListener?[] called = listeners ?? []; // a file may hold none; a listener may replace the array
        object?[]? results = null;
        for (int i = 0; i < called.Length; i++)
        {
            if (called[i]?.Invoke(arguments) is { } result) (results ??= new object?[called.Length])[i] = result;
        }
        return results ?? BlankResults(called.Length);
    }

    private static object?[] BlankResults(int count) =>
        _blankResults.TryGetValue(count, out object?[]? known) ? known : _blankResults[count] = new object?[count];
}

/// <summary>A wired event that hands arguments to its listeners, and tells them their types after each load.</summary>
public abstract class TypedFrameworkEvent : FrameworkEventBase, ISaveCallbacks
{
    public abstract Type[] TypeProvider();

    public void BeforeSave() { }

    public void AfterLoad()
    {
        foreach (FrameworkEventListener? listener in listeners ?? []) listener?.dynamicTypesProvider = TypeProvider;
    }
}
