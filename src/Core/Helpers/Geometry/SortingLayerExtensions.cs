namespace Framework.Utility;

/// <summary>
/// Sets the sorting layer of renderers and of sorting groups. There are four. What is on a later layer is drawn in front of all that is on
/// an earlier one.
/// </summary>
public static class SortingLayerExtensions
{
    // From back to front.
    public const int Default = SortingLayers.DEFAULT;
    public const int Interactive = SortingLayers.INTERACTIVE;
    public const int Draggable = SortingLayers.DRAGGABLE;
    public const int Overlay = SortingLayers.OVERLAY;

    public static void SetDefaultSortingLayer(this Renderer renderer) => renderer.SortingLayerId = Default;

    public static void SetDefaultSortingLayer(this SortingGroup group) => group.SortingLayerId = Default;

    public static void SetInteractiveSortingLayer(this Renderer renderer) => renderer.SortingLayerId = Interactive;

    public static void SetInteractiveSortingLayer(this SortingGroup group) => group.SortingLayerId = Interactive;

    public static void SetDraggableSortingLayer(this Renderer renderer) => renderer.SortingLayerId = Draggable;

    public static void SetDraggableSortingLayer(this SortingGroup group) => group.SortingLayerId = Draggable;

    public static void SetOverlaySortingLayer(this Renderer renderer) => renderer.SortingLayerId = Overlay;

    public static void SetOverlaySortingLayer(this SortingGroup group) => group.SortingLayerId = Overlay;
}
