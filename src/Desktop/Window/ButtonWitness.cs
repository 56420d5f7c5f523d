using Raylib_cs;

namespace Desktop;

/// <summary>
/// Notices a click that went down and up between two readings of the events, as a tap on a touchpad does. The window library
/// keeps only each button's last state, but every button event also replaces its current gesture. So we plant a gesture
/// that no mouse can make, and look whether it is still there.
/// </summary>
internal sealed class ButtonWitness
{
    private const uint SET_GESTURE = 17; // INPUT_GESTURE among the library's automation events
    private const Gesture PLANTED = Gesture.PinchIn;

    public ButtonWitness() => Plant();

    public bool SawButtonEvent()
    {
        if (Raylib.GetGestureDetected() == PLANTED) return false;
        Plant();
        return true;
    }

    private static unsafe void Plant()
    {
        var planting = new AutomationEvent { Type = SET_GESTURE };
        planting.Params[0] = (int)PLANTED;
        Raylib.PlayAutomationEvent(planting);
    }
}
