namespace Framework.Core;

/// <summary>What is carried, and where its finger is in this frame.</summary>
public class DraggableEventData
{
    public Draggable draggable = null!;
    public Vector2 worldPointerPosition;
    public Vector2 worldPointerDelta; // zero at rest and at the release

    /// <summary>For handing a thing to a zone without a drag.</summary>
    public static DraggableEventData CreateDraggableEventData(Draggable draggable) => new() { draggable = draggable };
}
