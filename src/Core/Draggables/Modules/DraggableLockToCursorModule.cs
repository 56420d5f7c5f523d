namespace Framework.Core;

/// <summary>Makes a carried thing follow its finger.</summary>
public abstract class DraggableLockToCursorModuleBase : DraggableModuleBase
{
    /// <summary>Moves the thing to the finger, in every frame in which the finger is on it.</summary>
    public abstract void HandlePositionLockPointerHold(Vector2 worldPosition, int pointerIndex);

    /// <summary>Remembers by which spot the finger holds the thing, when a drag begins.</summary>
    public abstract void HandlePositionLockPointerDown(Vector2 worldPosition, int pointerIndex);

    /// <summary>Forgets that spot, when the drag ends.</summary>
    public abstract void HandlePositionLocPointerkUp();
}

/// <summary>
/// Keeps the spot by which a thing was grabbed under the finger, also while the thing turns upright. A small thing may rise above the
/// finger, so that it can be seen.
/// </summary>
public class DraggableLockToCursorModule : DraggableLockToCursorModuleBase
{
    private const float LIFT_SECONDS = 0.1f;
    private const float MAX_LIFT = 100; // units
    private const float OFFSET_INCHES = 2; // the height of a screen on which the offsets are as large as they are given

    private Vector2 OffsetInHand => new(draggable.xOffsetInHand, draggable.yOffsetInHand);

    public override void HandlePositionLockPointerDown(Vector2 worldPosition, int pointerIndex)
    {
        draggable.PointerDownOffset = -draggable.Transform.ToLocal(worldPosition);
        float screenInches = Screen.Height / Screen.Dpi;
        Vector2 lift = OffsetInHand * OFFSET_INCHES / screenInches;
        if (draggable.yOffsetInHand != 0)
        {
            // The finger would hide all of the thing that is below it, so that part has to rise as well.
            Bounds bounds = draggable.GetPhysicsBounds(collider => collider.GameObject.Layer != LayerTable.OBJECT_WITH_SELF);
            lift.Y += MathF.Min(MathF.Abs(worldPosition.Y - bounds.Min.Y), MAX_LIFT);
        }
        draggable.PointerHoldOffset = lift;
    }

    public override void HandlePositionLockPointerHold(Vector2 worldPosition, int pointerIndex)
    {
        if (!draggable.WasDragged || !draggable.shouldFollowPointer.AllTrue(worldPosition, pointerIndex))
        {
            draggable.OffsetAnimationProgress = 0;
            return;
        }

        // The grabbed spot stays under the finger, though the way from there to the pivot changes while the thing turns.
        Transform thing = draggable.Transform;
        Vector2 position = worldPosition + thing.ToWorld(draggable.PointerDownOffset) - thing.PositionXY;
        if (OffsetInHand != Vector2.Zero)
        {
            position += draggable.PointerHoldOffset * draggable.OffsetAnimationProgress;
            draggable.OffsetAnimationProgress = MathF.Min(draggable.OffsetAnimationProgress + Time.Delta / LIFT_SECONDS, 1);
        }
        draggable.Transform.Position = position.WithZ(0);
    }

    public override void HandlePositionLocPointerkUp()
    {
        draggable.OffsetAnimationProgress = 0;
        draggable.PointerDownOffset = Vector2.Zero;
    }
}
