namespace Framework.Core;

// What is known about the finger that has a thing, or had it last. See Draggable.Finger for what happens from its press to its release.
public abstract partial class DraggableBase : IInput
{
    public const float TapBias = 0.15f; // seconds: a finger that is lifted sooner has tapped the thing

    /// <summary>
    /// How fast the view moves while a finger holds a thing at its edge. This is the square root of the units for each frame.
    /// </summary>
    public const float cameraSpeed = 0.4f;

    /// <summary>
    /// Whether the next release ends a drag and is no tap, however soon it comes. The menu of people sets this for those it hands out.
    /// </summary>
    [NotSaved] public bool skipNextTap;

    // Questions to the listeners. The answer is yes only if all of them say yes. They are told where the finger is, and its pointerIndex.
    // The third one also tells whether the game has taken the thing from the finger ("discarded").
    public Interogation<Vector2, int> shouldIgnoreBackground = new(); // a finger that moves on the thing doesn't slide the room
    public Interogation<Vector2, int> shouldFollowPointer = new(); // the thing moves with the finger that drags it
    public Interogation<Vector2, int, bool> shouldTryToDoPlacement = new(); // the thing may land where it is let go: no socket has it yet
    public Interogation shouldUpdateSortingOrderInHand = new(); // the thing is drawn in front of everything else while a finger drags it

    protected bool tapCoolingDown; // the thing was just tapped, and answers no other tap yet
    protected float pointerDownTime; // when the finger came down, as a Time.Now
    protected Vector2 lastPointerPosition; // where the finger was at the press, or when it moved last

    // Each of these is the value of the property below that has its name.
    protected bool isInHand;
    protected bool wasDragged;
    protected Vector2 smoothedDelta;
    protected Vector2 pointerDownOffset;
    protected Vector2 pointerHoldOffset;
    protected float offsetAnimationProgress;
    protected float cameraMovementTriggerOffset;

    /// <summary>Whether a finger is on the thing, from press to release.</summary>
    public bool IsInHand => isInHand;

    /// <summary>Whether the finger that is on the thing, or was on it last, has moved it.</summary>
    public bool WasDragged => wasDragged;

    /// <summary>
    /// How far the finger moves in a frame, in units, as an average of the latest frames. It tells whether the thing is thrown.
    /// </summary>
    public Vector2 SmoothedDelta { get => smoothedDelta; set => smoothedDelta = value; }

    /// <summary>The offset from the spot that was grabbed to the pivot, in the thing's own units.</summary>
    public Vector2 PointerDownOffset { get => pointerDownOffset; set => pointerDownOffset = value; }

    /// <summary>How far the thing is held from the finger, once it has moved there.</summary>
    public Vector2 PointerHoldOffset { get => pointerHoldOffset; set => pointerHoldOffset = value; }

    /// <summary>The share of <see cref="PointerHoldOffset"/> that the thing has moved already, from 0 to 1.</summary>
    public float OffsetAnimationProgress { get => offsetAnimationProgress; set => offsetAnimationProgress = value; }

    /// <summary>Half the width of the thing, as it was at the press. The view moves once the thing reaches its edge.</summary>
    public float CameraMovementTriggerOffset => cameraMovementTriggerOffset;

    /// <summary>The point at which a finger last held the thing.</summary>
    internal Vector2 Finger => lastPointerPosition;

    bool IInput.TakesOneFinger => true;

    public abstract void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex);

    public abstract void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded);

    public abstract void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex);

    public virtual bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) =>
        shouldIgnoreBackground.AllTrue(worldPosition, pointerIndex);
}
