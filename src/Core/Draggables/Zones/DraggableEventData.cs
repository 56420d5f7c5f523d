namespace Framework.Core;

/// <summary>Tells a zone which thing a finger carries, and where the finger is in this frame.</summary>
public class DraggableEventData
{
    public Draggable draggable = null!;
    public Vector2 worldPointerPosition;
    public Vector2 worldPointerDelta; // zero at rest and at the release

    /// <summary>Makes the data that a zone needs to get a thing without a drag.</summary>
    public static DraggableEventData CreateDraggableEventData(Draggable draggable) => new() { draggable = draggable };
}
