namespace Framework.Core;

/// <summary>What a tool is held over. Along a row it comes to the next one before it has left the last, and goes on there.</summary>
internal sealed class HeldOver
{
    private readonly List<Transform> _places = []; // the latest last

    /// <summary>The one that it works on; none once it has left them all.</summary>
    public Transform? Current
    {
        get
        {
            _places.RemoveAll(static place => place == null || !place.GameObject.IsActiveInHierarchy); // such a one is never left
            return _places.LastOrDefault();
        }
    }

    public void Come(Transform place)
    {
        if (!_places.Contains(place)) _places.Add(place);
    }

    public void Leave(Transform place) => _places.Remove(place);

    /// <summary>The finger has let go.</summary>
    /// <returns>Whether it was still over something, which was switched off or thrown away meanwhile.</returns>
    public bool End()
    {
        bool wasOverSomething = _places.Count > 0;
        _places.Clear();
        return wasOverSomething;
    }
}
