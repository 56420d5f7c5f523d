namespace Engine;

/// <summary>Hands the frame's touches to the interface, each finger on its own.</summary>
internal static class PointerDispatch
{
    private static readonly List<Press> _presses = [];

    public static void Run()
    {
        for (var i = _presses.Count - 1; i >= 0; i--)
            if (!IsStillTouching(_presses[i])) End(_presses[i], wasCancelled: true);

        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) Begin(touch);
            else if (Find(touch.FingerId) is { } press) Follow(press, touch);
        }
    }

    /// <summary>The press of that finger, from when it came down on the interface until it leaves.</summary>
    public static Press? Find(int fingerId)
    {
        foreach (Press press in _presses)
            if (press.Pointer.PointerId == fingerId) return press;
        return null;
    }

    private static void Begin(Touch touch)
    {
        if (UserInterface.HitAt(touch.Position) is not { } hit) return;
        ScrollView.StopGliding(hit);
        var press = new Press(touch, hit);
        _presses.Add(press);
        press.Begin();
    }

    private static void Follow(Press press, Touch touch)
    {
        if (touch.Phase != TouchPhase.Cancelled) press.MoveTo(touch.Position);
        if (touch.IsOver) End(press, touch.Phase == TouchPhase.Cancelled);
    }

    private static void End(Press press, bool wasCancelled)
    {
        _presses.Remove(press);
        press.End(wasCancelled);
    }

    private static bool IsStillTouching(Press press) =>
        Input.FindTouch(press.Pointer.PointerId) is { Phase: not TouchPhase.Began };

    [WhenGameEnds]
    private static void Reset() => _presses.Clear();
}
