namespace Framework.Core.Managers;

/// <summary>
/// The listeners of an event that hundreds of a room's things listen to. A delegate would copy them all for each that leaves.
/// </summary>
internal sealed class RoomListeners : IEnumerable<RoomLoadDelegate>
{
    private readonly List<RoomLoadDelegate> _listeners = [];

    public void Add(RoomLoadDelegate? listener)
    {
        if (listener is not null) _listeners.Add(listener);
    }

    /// <summary>A room's things leave in the order in which they came, so each is found at once.</summary>
    public void Remove(RoomLoadDelegate? listener)
    {
        int index = listener is null ? -1 : _listeners.IndexOf(listener);
        if (index >= 0) _listeners.RemoveAt(index);
    }

    public void Clear() => _listeners.Clear();

    /// <summary>Goes through a copy, so that listeners may come and go while they are told.</summary>
    public IEnumerator<RoomLoadDelegate> GetEnumerator() => _listeners.ToList().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
