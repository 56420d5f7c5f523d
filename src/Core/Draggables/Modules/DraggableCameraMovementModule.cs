namespace Framework.Core;

/// <summary>Lets the view follow a carried thing.</summary>
public abstract class DraggableCameraMovementModuleBase : DraggableModuleBase
{
    protected RoomManager roomManager = null!;

    /// <summary>
    /// Whether the finger still rests where it made the view move. What lies under the thing now has come there with the room, so the
    /// finger doesn't point at it.
    /// </summary>
    public bool HasBroughtRoom { get; protected set; }

    public void Initialize(Draggable owner, RoomManager rooms)
    {
        Initialize(owner);
        roomManager = rooms;
    }

    /// <summary>Begins anew to wait for the hand to rest, as a finger has just taken hold of the thing.</summary>
    public abstract void BeginHold();

    /// <summary>Moves the view by one step, if the thing is at its edge.</summary>
    /// <returns>Whether the view follows the thing in this frame.</returns>
    public abstract bool MoveCamera();
}

/// <summary>Scrolls the room while a finger holds a thing still at the edge of the view.</summary>
public class DraggableCameraMovementModule : DraggableCameraMovementModuleBase
{
    private const float STEP = DraggableBase.cameraSpeed * DraggableBase.cameraSpeed; // units a frame

    private HandAtRest _hand = new();

    public override void BeginHold()
    {
        _hand = new HandAtRest();
        HasBroughtRoom = false;
    }

    public override bool MoveCamera()
    {
        if (roomManager.CurrentRoom is not { } room || Camera.Main is not { } camera) return false;
        if (room.useCurvesForCameraMovement && roomManager.GameCameraController.isMenuCharacterOpen) return false;
        if (!_hand.RestsAt(draggable.Transform.PositionXY - camera.Transform.PositionXY))
        {
            HasBroughtRoom = false;
            return false;
        }
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Vector2 before = camera.Transform.PositionXY;
        bool follows = MoveSideways(camera.Transform, room, view) || MoveUpOrDown(camera.Transform, room, view);
        HasBroughtRoom |= camera.Transform.PositionXY != before;
        return follows;
    }

    private bool MoveSideways(Transform eye, Room room, Rect view)
    {
        float middle = draggable.Transform.X;
        float halfWidth = draggable.CameraMovementTriggerOffset;
        bool isAtRightEdge = middle + halfWidth >= view.Max.X;
        bool isAtLeftEdge = middle - halfWidth <= view.Min.X;
        if (room.disableSlide || !(isAtRightEdge || isAtLeftEdge)) return false;

        Vector2 half = view.Size / 2;
        float x = eye.X + (isAtRightEdge ? STEP : -STEP);
        float left = room.LeftLimit + half.X;
        float right = room.RightLimit - half.X;
        if (room.useCurvesForCameraMovement && room.cameraMoveCurve is { } curve)
        {
            float height = curve.Evaluate(Maths.InverseLerp(left, right, x)) * room.UpperLimit;
            eye.Y = Maths.Clamp(height, room.LowerLimit, room.UpperLimit) + half.Y;
        }
        eye.X = Maths.Clamp(x, left, right);
        return true;
    }

    private bool MoveUpOrDown(Transform eye, Room room, Rect view)
    {
        if (!room.enableVerticalSlide) return false;
        bool isHigh = draggable.GetHighestPoint + draggable.CameraMovementTriggerOffset >= view.Max.Y / 2;
        bool isLow = draggable.GetLowestPoint <= view.Min.Y;
        if (!isHigh && !isLow) return false;

        float half = view.Height / 2;
        eye.Y = Maths.Clamp(eye.Y + (isHigh ? STEP : -STEP), room.LowerLimit + half, room.UpperLimit - half);
        return true;
    }
}
