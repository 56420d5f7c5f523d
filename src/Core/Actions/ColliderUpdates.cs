namespace Framework.Actions;

/// <summary>Fits a thing's colliders to the picture that an action has just given it.</summary>
internal static class ColliderUpdates
{
    public static void FitDraggable(ActionBase action)
    {
        if (action.GetComponent<Draggable>() is { } draggable) draggable.CalculateColliders(draggable: true, support: true);
        else Warn(action, action.ToString());
    }

    public static void FitDraggableOrClickable(ActionBase action)
    {
        if (action.GetComponent<Draggable>() is not null) FitDraggable(action);
        else if (action.GetComponent<Clickable>() is { } clickable) clickable.CalculateColliders();
        else Warn(action, action.Name);
    }

    private static void Warn(ActionBase action, string place) =>
        Log.Warning($"{action.GetType().Name} no draggable found to update colliders on: {place}", action);
}
