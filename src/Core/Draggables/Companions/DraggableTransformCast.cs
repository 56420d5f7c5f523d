namespace Framework.Core;

/// <summary>Its thing meets what is under one point of it, such as a brush's tip.</summary>
[Saved]
public class DraggableTransformCast : Behaviour
{
    public Transform? targetTransform; // by default its own

    private Draggable? draggable;

    protected override void WhenCreated()
    {
        draggable = GetComponent<Draggable>();
        draggable?.zoneCastOverride += ZoneCastOvveride;
    }

    protected override void WhenDestroyed() => draggable?.zoneCastOverride -= ZoneCastOvveride;

    public BlockerHits ZoneCastOvveride(
        Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta, int layerMask) =>
        IBlockerExtensions.PointCastForBlockers((targetTransform.OrNone() ?? Transform).PositionXY, layerMask);
}
