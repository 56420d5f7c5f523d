using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the player does in this frame. It is sampled once, before any game code runs.</summary>
public static class Input
{
    private static readonly List<Touch> _touches = [];
    private static Touch? _primary;

    /// <summary>For the host: where it puts what the player does.</summary>
    public static InputFeed Feed { get; private set; } = new();

    /// <summary>Every finger on the screen, oldest first. The pressed mouse is one of them.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(_touches);

    /// <summary>Where the primary pointer is or last was: the finger that came down first, or the mouse.</summary>
    public static Vector2 PointerPosition { get; private set; }

    public static bool PointerWentDown => _primary is { Phase: TouchPhase.Began };

    public static bool IsPointerHeld => _primary is { IsOver: false };

    public static bool PointerWentUp => _primary is { IsOver: true };

    public static bool BackWentDown { get; private set; }

    /// <summary>Along the screen's x axis, in g; 0 without a sensor.</summary>
    public static float Acceleration { get; private set; }

    /// <summary>That finger's touch, if it is on the screen in this frame.</summary>
    public static Touch? FindTouch(int fingerId)
    {
        foreach (Touch touch in _touches)
        {
            if (touch.FingerId == fingerId) return touch;
        }
        return null;
    }

    internal static void Sample()
    {
        Feed.TakeTouches(_touches);
        BackWentDown = Feed.TakeBackPress();
        Acceleration = Feed.Acceleration;
        _primary = _primary is { IsOver: false } held ? FindTouch(held.FingerId) : FirstNewTouch();
        if (_primary is { } primary) PointerPosition = primary.Position;
    }

    // A finger that was already down never takes over: the pointer would jump without having gone down.
    private static Touch? FirstNewTouch()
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
        _primary = null;
        PointerPosition = default;
        BackWentDown = false;
        Acceleration = 0;
    }
}
