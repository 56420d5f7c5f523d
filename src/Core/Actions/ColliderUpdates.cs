namespace Framework.Actions;

/// <summary>Fits the area in which a thing is touched to its new picture, after an action has changed that picture.</summary>
internal static class ColliderUpdates
{
    /// <summary>
    /// Fits the colliders of the thing that the action is on. If it is no thing that can be carried, a warning is logged.
    /// </summary>
    public static void FitDraggable(ActionBase action)
    {
        if (action.GetComponent<Draggable>() is { } draggable) draggable.CalculateColliders(draggable: true, support: true);
        else WarnOfMissingThing(action);
    }

    /// <summary>Fits the colliders of the thing or the button that the action is on. If it is neither, a warning is logged.</summary>
    public static void FitDraggableOrClickable(ActionBase action)
    {
        if (action.GetComponent<Draggable>() is not null) FitDraggable(action);
        else if (action.GetComponent<Clickable>() is { } clickable) clickable.CalculateColliders();
        else WarnOfMissingThing(action);
    }

    private static void WarnOfMissingThing(ActionBase action) =>
        Log.Warning($"{action.GetType().Name} no draggable found to update colliders on: {action.Name}", action);
}
