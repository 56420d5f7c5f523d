namespace Engine;

/// <summary>
/// An event without arguments that components of the engine raise, such as the click of a button. Its listeners are neither saved nor
/// copied to clones.
/// </summary>
public class EngineEvent
{
    private Action? _listeners;

    public void AddListener(Action listener) => _listeners += listener;

    public void RemoveListener(Action listener) => _listeners -= listener;

    public void RemoveAllListeners() => _listeners = null;

    /// <summary>Calls the listeners in the order in which they were added. Those of destroyed objects are left out.</summary>
    public void Invoke()
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(_listeners))
        {
            bool isDestroyed = listener.Target is Object { IsDestroyed: true };
            if (!isDestroyed) Guarded.Call(listener, listener.Target as Object);
        }
    }
}
