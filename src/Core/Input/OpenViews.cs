namespace Framework.Core;

/// <summary>
/// Remembers which views lie over the room, such as a menu or the phone. The back key closes them one by one, the topmost first.
/// </summary>
public static class OpenViews
{
    private static readonly List<(Object View, Action Close)> _views = []; // the topmost is the last

    /// <summary>Adds a view that has just opened, on top of all others.</summary>
    /// <param name="close">Closes the view. It is called for the back key.</param>
    public static void Add(Object view, Action close) => _views.Add((view, close));

    /// <summary>Removes a view that has closed. A view that is destroyed needn't be removed.</summary>
    public static void Remove(Object view) => _views.RemoveAll(open => open.View == view);

    /// <summary>Closes the topmost view.</summary>
    /// <returns>False if no view is open.</returns>
    public static bool CloseTopmost()
    {
        _views.RemoveAll(open => open.View == null); // those that were destroyed
        if (_views.Count == 0) return false;
        _views[^1].Close();
        return true;
    }

    [WhenGameEnds]
    private static void Reset() => _views.Clear();
}
