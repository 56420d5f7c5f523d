using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What the player does in this frame. It is read from the <see cref="Feed"/> at the beginning of the frame, and stays the same until the
/// next one.
/// </summary>
/// <remarks>
/// Code that follows several fingers uses <see cref="Touches"/>. Code that needs only one uses the pointer, which is the first finger that
/// came down, or the mouse.
/// </remarks>
public static class Input
{
    private static readonly List<Touch> _touches = [];
    private static Touch? _pointer; // null if there is none, or only fingers that came down while another was the pointer

    /// <summary>Where the window, or a test, enters what the player does.</summary>
    public static InputFeed Feed { get; private set; } = new();

    /// <summary>All fingers on the screen, oldest first. The pressed mouse is one of them.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(_touches);

    /// <summary>Where the pointer is, or where it was last, in pixels from the lower left corner of the screen.</summary>
    public static Vector2 PointerPosition { get; private set; }

    public static bool PointerWentDown => _pointer is { Phase: TouchPhase.Began };

    public static bool IsPointerHeld => _pointer is { IsOver: false };

    public static bool PointerWentUp => _pointer is { IsOver: true };

    /// <summary>Whether the back key was pressed since the last frame.</summary>
    public static bool BackWentDown { get; private set; }

    /// <summary>How much the device is tilted along the screen's x axis, in g. It is 0 without a sensor.</summary>
    public static float Acceleration { get; private set; }

    /// <summary>Returns what a finger does in this frame, or null if it is not on the screen.</summary>
    public static Touch? FindTouch(int fingerId)
    {
        foreach (Touch touch in _touches)
        {
            if (touch.FingerId == fingerId) return touch;
        }
        return null;
    }

    /// <summary>Called at the beginning of each frame.</summary>
    internal static void Sample()
    {
        Feed.TakeTouches(_touches);
        BackWentDown = Feed.TakeBackPress();
        Acceleration = Feed.Acceleration;
        _pointer = _pointer is { IsOver: false } held ? FindTouch(held.FingerId) : FindNewTouch();
        if (_pointer is { } pointer) PointerPosition = pointer.Position;
    }

    /// <summary>
    /// Returns the first finger that came down in this frame. One that is on the screen already never becomes the pointer, because the
    /// pointer would then jump without having gone down.
    /// </summary>
    private static Touch? FindNewTouch()
    {
        foreach (Touch touch in _touches)
        {
            if (touch.Phase == TouchPhase.Began) return touch;
        }
        return null;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        Feed = new InputFeed();
        _touches.Clear();
        _pointer = null;
        PointerPosition = default;
        BackWentDown = false;
        Acceleration = 0;
    }
}
