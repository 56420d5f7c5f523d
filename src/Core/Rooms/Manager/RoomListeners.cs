namespace Framework.Core.Managers;

/// <summary>
/// The listeners of an event that hundreds of a room's things listen to. A plain C# event would copy the whole list each time one of
/// them is removed.
/// </summary>
internal sealed class RoomListeners : IEnumerable<RoomLoadDelegate>
{
    private readonly List<RoomLoadDelegate> _listeners = [];

    public void Add(RoomLoadDelegate? listener)
    {
        if (listener is not null) _listeners.Add(listener);
    }

    public void Remove(RoomLoadDelegate? listener)
    {
        if (listener is null) return;

        // A room's things are destroyed in the order in which they were created, so the search mostly ends at the first listener.
        int index = _listeners.IndexOf(listener);
        if (index >= 0) _listeners.RemoveAt(index);
    }

    public void Clear() => _listeners.Clear();

    /// <summary>Goes through a copy, so that listeners can be added and removed while others are called.</summary>
    public IEnumerator<RoomLoadDelegate> GetEnumerator() => _listeners.ToList().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
