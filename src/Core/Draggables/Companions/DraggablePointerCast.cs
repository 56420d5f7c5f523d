namespace Framework.Core;

/// <summary>Makes a carried thing touch only what is under the finger, and not all that is under its picture.</summary>
[Saved]
public class DraggablePointerCast : Behaviour
{
    private Draggable? draggable;

    protected override void WhenCreated()
    {
        draggable = GetComponent<Draggable>();
        draggable?.zoneCastOverride += ZoneCastOvveride;
    }

    protected override void WhenDestroyed() => draggable?.zoneCastOverride -= ZoneCastOvveride;

    public BlockerHits ZoneCastOvveride(
        Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta, int layerMask) =>
        IBlockerExtensions.PointCastForBlockers(worldPosition, layerMask);
}
