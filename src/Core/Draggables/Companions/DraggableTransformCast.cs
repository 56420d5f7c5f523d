namespace Framework.Core;

/// <summary>Makes a carried thing touch only what is under one point of it, such as the tip of a brush.</summary>
[Saved]
public class DraggableTransformCast : Behaviour
{
    public Transform? targetTransform; // that point; by default the pivot of the thing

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
