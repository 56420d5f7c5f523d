namespace Framework.Core;

/// <summary>Puts views on the screen that come as templates, from the host or with the game.</summary>
internal static class ViewLoader
{
    /// <summary>None if the template is no such view. It outlives the scene.</summary>
    public static T? Create<T>(GameObject template) where T : Component
    {
        GameObject view = Object.Clone(template);
        if (view.GetComponentBelow<T>() is { } found)
        {
            Object.SurviveSceneLoads(view);
            return found;
        }
        Debug.LogError($"Game object {view} does not have a {"T"} on it!");
        Object.Destroy(view);
        return null;
    }
}
