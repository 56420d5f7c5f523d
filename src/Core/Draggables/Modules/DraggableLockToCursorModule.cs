namespace Framework.Core;

/// <summary>Makes a carried thing follow its finger.</summary>
public abstract class DraggableLockToCursorModuleBase : DraggableModuleBase
{
    /// <summary>Begins a drag: remembers by which spot the finger holds the thing.</summary>
    public abstract void HandlePositionLockPointerDown(Vector2 worldPosition, int pointerIndex);

    /// <summary>Moves the thing to the finger. This is called in every frame in which the finger is on the thing.</summary>
    public abstract void HandlePositionLockPointerHold(Vector2 worldPosition, int pointerIndex);

    /// <summary>Ends a drag: forgets by which spot the finger held the thing.</summary>
    public abstract void HandlePositionLocPointerkUp();
}

/// <summary>
/// Keeps the spot by which a thing was grabbed under the finger, also while the thing turns upright. A small thing may rise above the
/// finger, so that it can be seen.
/// </summary>
public class DraggableLockToCursorModule : DraggableLockToCursorModuleBase
{
    private const float LIFT_SECONDS = 0.1f;
    private const float REFERENCE_SCREEN_INCHES = 2; // the height of a screen on which the offsets are as large as content has set them

    private Vector2 OffsetInHand => new(draggable.xOffsetInHand, draggable.yOffsetInHand);

    public override void HandlePositionLockPointerDown(Vector2 worldPosition, int pointerIndex)
    {
        Vector2 grabbedSpot = draggable.Transform.ToLocal(worldPosition);
        draggable.PointerDownOffset = -grabbedSpot;

        // A finger hides as many inches on every screen. On a higher screen, these are fewer units of the room.
        float screenInches = Screen.Height / Screen.Dpi;
        Vector2 lift = OffsetInHand * REFERENCE_SCREEN_INCHES / screenInches;
        bool risesAboveFinger = draggable.yOffsetInHand != 0;
        if (risesAboveFinger)
        {
            // The finger would hide all of the thing that is below it, so that part has to rise as well. Colliders that only sense other
            // things are no part of what is seen.
            Bounds bounds = draggable.GetPhysicsBounds(static collider => collider.GameObject.Layer != LayerTable.OBJECT_WITH_SELF);
            lift.Y += MathF.Abs(worldPosition.Y - bounds.Min.Y);
        }
        draggable.PointerHoldOffset = lift;
    }

    public override void HandlePositionLockPointerHold(Vector2 worldPosition, int pointerIndex)
    {
        bool follows = draggable.WasDragged && draggable.shouldFollowPointer.AllTrue(worldPosition, pointerIndex);
        if (!follows)
        {
            draggable.OffsetAnimationProgress = 0;
            return;
        }

        // Put the pivot where the grabbed spot comes to lie under the finger. The offset from that spot to the pivot turns with the thing.
        Transform thing = draggable.Transform;
        Vector2 position = worldPosition + thing.ToWorld(draggable.PointerDownOffset) - thing.PositionXY;
        if (OffsetInHand != Vector2.Zero)
        {
            position += draggable.PointerHoldOffset * draggable.OffsetAnimationProgress;
            draggable.OffsetAnimationProgress = MathF.Min(draggable.OffsetAnimationProgress + Time.Delta / LIFT_SECONDS, 1);
        }
        thing.Position = position.WithZ(0);
    }

    public override void HandlePositionLocPointerkUp()
    {
        draggable.OffsetAnimationProgress = 0;
        draggable.PointerDownOffset = Vector2.Zero;
    }
}
