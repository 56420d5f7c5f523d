using Raylib_cs;

namespace Desktop;

/// <summary>
/// Detects clicks that are so short that the button goes down and up between two readings of the window's events, as taps on a touchpad
/// often do. Raylib only tells whether a button is down now. But each press or release also replaces the gesture that Raylib has
/// recognised last. So this class sets a gesture that no mouse can make, and later looks whether it is still set.
/// </summary>
internal sealed class ButtonEventDetector
{
    private const uint INPUT_GESTURE = 17; // the kind of Raylib's automation event that sets the gesture
    private const Gesture MARKER = Gesture.PinchIn;

    public ButtonEventDetector() => SetMarker();

    /// <summary>Returns whether a mouse button was pressed or released since the last call of this method.</summary>
    public bool HadEventSinceLastCall()
    {
        if (Raylib.GetGestureDetected() == MARKER) return false;
        SetMarker();
        return true;
    }

    private static unsafe void SetMarker()
    {
        var setGesture = new AutomationEvent { Type = INPUT_GESTURE };
        setGesture.Params[0] = (int)MARKER;
        Raylib.PlayAutomationEvent(setGesture);
    }
}
