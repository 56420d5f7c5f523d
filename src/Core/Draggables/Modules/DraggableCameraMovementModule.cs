namespace Framework.Core;

/// <summary>Lets the view follow a carried thing.</summary>
public abstract class DraggableCameraMovementModuleBase : DraggableModuleBase
{
    protected RoomManager roomManager = null!;

    /// <summary>
    /// Whether the view has moved since the finger came to rest. What lies under the thing now is there by chance, so the finger doesn't
    /// point at it.
    /// </summary>
    public bool HasMovedCamera { get; protected set; }

    public void Initialize(Draggable owner, RoomManager rooms)
    {
        Initialize(owner);
        roomManager = rooms;
    }

    /// <summary>Begins to wait for the hand to rest, because a finger has just taken hold of the thing.</summary>
    public abstract void BeginHold();

    /// <summary>Moves the view by one step, if the thing is at its edge.</summary>
    /// <returns>Whether the view follows the thing in this frame.</returns>
    public abstract bool MoveCamera();
}

/// <summary>Scrolls the room while a finger holds a thing still at the edge of the view.</summary>
public class DraggableCameraMovementModule : DraggableCameraMovementModuleBase
{
    private const float STEP = DraggableBase.cameraSpeed * DraggableBase.cameraSpeed; // units by which the view moves in a frame

    private HandAtRest _hand = new();

    public override void BeginHold()
    {
        _hand = new HandAtRest();
        HasMovedCamera = false;
    }

    public override bool MoveCamera()
    {
        if (roomManager.CurrentRoom is not { } room || Camera.Main is not { } camera) return false;
        // In a room with a hill, the view stays where it is while the strip of people is open.
        bool isViewLocked = room.useCurvesForCameraMovement && roomManager.GameCameraController.isMenuCharacterOpen;
        if (isViewLocked) return false;

        Vector2 positionInView = draggable.Transform.PositionXY - camera.Transform.PositionXY;
        if (!_hand.RestsAt(positionInView))
        {
            HasMovedCamera = false;
            return false;
        }
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Vector2 before = camera.Transform.PositionXY;
        bool follows = MoveSideways(camera.Transform, room, view);
        if (!follows) follows = MoveUpOrDown(camera.Transform, room, view); // in a corner of the view, sideways comes first
        HasMovedCamera |= camera.Transform.PositionXY != before;
        return follows;
    }

    private bool MoveSideways(Transform eye, Room room, Rect view)
    {
        float thingX = draggable.Transform.X;
        float halfWidth = draggable.CameraMovementTriggerOffset;
        bool isAtRightEdge = thingX + halfWidth >= view.Max.X;
        bool isAtLeftEdge = thingX - halfWidth <= view.Min.X;
        if (room.disableSlide || !(isAtRightEdge || isAtLeftEdge)) return false;

        Vector2 halfView = view.Size / 2;
        float x = eye.X + (isAtRightEdge ? STEP : -STEP);
        float leftmost = room.LeftLimit + halfView.X;
        float rightmost = room.RightLimit - halfView.X;
        if (room.useCurvesForCameraMovement && room.cameraMoveCurve is { } curve)
        {
            // The view rises and sinks with the ground, as along a hill.
            float height = curve.Evaluate(Maths.InverseLerp(leftmost, rightmost, x)) * room.UpperLimit;
            eye.Y = Maths.Clamp(height, room.LowerLimit, room.UpperLimit) + halfView.Y;
        }
        eye.X = Maths.Clamp(x, leftmost, rightmost);
        return true;
    }

    private bool MoveUpOrDown(Transform eye, Room room, Rect view)
    {
        if (!room.enableVerticalSlide) return false;

        // Upwards the view moves early, while the thing is still well below its upper edge. The limit is tuned by hand: it is half the
        // height of that edge in the room. If the lower edge of the view is at 0, this is the middle of the view.
        float margin = draggable.CameraMovementTriggerOffset; // half the thing's width, as at the sides
        bool isHigh = draggable.GetHighestPoint + margin >= view.Max.Y / 2;
        bool isLow = draggable.FootY <= view.Min.Y;
        if (!isHigh && !isLow) return false;

        float halfHeight = view.Height / 2;
        eye.Y = Maths.Clamp(eye.Y + (isHigh ? STEP : -STEP), room.LowerLimit + halfHeight, room.UpperLimit - halfHeight);
        return true;
    }
}
