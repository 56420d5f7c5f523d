namespace Framework.Core;

/// <summary>
/// Remembers the places over which a tool is held. Along a row, the tool comes to the next place before it has left the last, and works on
/// the one to which it came last.
/// </summary>
internal sealed class HeldOver
{
    private readonly List<Transform> _places = []; // in the order in which the tool came to them

    /// <summary>The place on which the tool works, or none once it has left all of them.</summary>
    public Transform? Current
    {
        get
        {
            // A tool is never told that it leaves a place which was switched off or thrown away.
            _places.RemoveAll(static place => place == null || !place.GameObject.IsActiveInHierarchy);
            return _places.LastOrDefault();
        }
    }

    public void Come(Transform place)
    {
        if (!_places.Contains(place)) _places.Add(place);
    }

    public void Leave(Transform place) => _places.Remove(place);

    /// <summary>Forgets all places, as the finger has let the tool go.</summary>
    /// <returns>Whether the tool had not left all of them: the rest was switched off or thrown away under it.</returns>
    public bool End()
    {
        bool wasOverSomething = _places.Count > 0;
        _places.Clear();
        return wasOverSomething;
    }
}
