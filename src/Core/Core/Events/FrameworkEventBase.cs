namespace Framework.Utility;

/// <summary>What all wired events share: listeners that are saved with their owner and called in order.</summary>
public abstract class FrameworkEventBase
{
    public FrameworkEventListener[] listeners = [];

    /// <summary>Calls every listener; each slot of the result holds what one returned.</summary>
    protected object?[] Raise(params ReadOnlySpan<object?> arguments)
    {
        FrameworkEventListener?[] called = listeners ?? []; // a file may hold none; a listener may replace the array
        if (called.Length == 0) return [];
        var results = new object?[called.Length];
        for (int i = 0; i < called.Length; i++) results[i] = called[i]?.Invoke(arguments);
        return results;
    }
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
