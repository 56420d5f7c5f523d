namespace Engine;

/// <summary>An event without arguments that the engine's own components raise. Clones and saves leave it empty.</summary>
public class EngineEvent
{
    private Action? _listeners;

    public void AddListener(Action listener) => _listeners += listener;

    public void RemoveListener(Action listener) => _listeners -= listener;

    public void RemoveAllListeners() => _listeners = null;

    /// <summary>Calls those who listen now, in order, but for destroyed ones; a failing one stops no other.</summary>
    public void Invoke()
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(_listeners))
        {
            if (listener.Target is not Object { IsDestroyed: true }) Guarded.Call(listener, listener.Target as Object);
        }
    }
}
