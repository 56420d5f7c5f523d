namespace Framework.Core;

/// <summary>The views that lie over the game. The back key closes them one by one, the topmost first.</summary>
public static class OpenViews
{
    private static readonly List<(Object View, Action Close)> _views = [];

    /// <summary>Adds a view that has opened on top of all others.</summary>
    public static void Add(Object view, Action close) => _views.Add((view, close));

    /// <summary>Removes a view that has closed. There is no need for this if the view is destroyed.</summary>
    public static void Remove(Object view) => _views.RemoveAll(open => open.View == view);

    /// <summary>Closes the topmost view. Returns false if none is open.</summary>
    public static bool CloseTopmost()
    {
        _views.RemoveAll(open => open.View == null);
        if (_views is not [.., var topmost]) return false;
        topmost.Close();
        return true;
    }

    [WhenGameEnds]
    private static void Reset() => _views.Clear();
}
