namespace Framework.Actions;

/// <summary>Fits a thing's colliders to the picture that an action has just given it.</summary>
internal static class ColliderFitting
{
    public static void FitDraggable(ActionBase action) => Warn(action, action.ToString());

    public static void FitDraggableOrClickable(ActionBase action) => Warn(action, action.Name);

    private static void Warn(ActionBase action, string place) =>
        Log.Warning($"{action.GetType().Name} no draggable found to update colliders on: {place}", action);
}
