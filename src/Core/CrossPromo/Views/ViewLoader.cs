namespace Framework.Core;

/// <summary>Puts views over the game, such as a banner. Their templates come from the web host or with the game.</summary>
internal static class ViewLoader
{
    /// <summary>Copies a template onto the screen. The copy stays when the room changes.</summary>
    /// <typeparam name="T">The component that runs the view.</typeparam>
    /// <returns>Null if the template has no such component. Then nothing is shown, and an error is logged.</returns>
    public static T? Create<T>(GameObject template) where T : Component
    {
        GameObject view = Object.Clone(template);
        if (view.GetComponentBelow<T>() is { } found)
        {
            Object.SurviveSceneLoads(view);
            return found;
        }
        Debug.LogError($"Game object {view} does not have a {typeof(T).Name} on it!");
        Object.Destroy(view);
        return null;
    }
}
