namespace Framework.Core;

/// <summary>The views that lie over the game. The back key closes them one by one, the topmost first.</summary>
public static class OpenViews
{
    private static readonly List<(Object View, Action Close)> _views = [];

    /// <summary>It lies over those that are there. Once it is destroyed it is no longer asked.</summary>
    public static void Add(Object view, Action close) => _views.Add((view, close));

    /// <summary>For a view that is only put out of sight.</summary>
    public static void Remove(Object view) => _views.RemoveAll(open => open.View == view);

    /// <summary>False if there is none.</summary>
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
