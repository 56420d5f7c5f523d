namespace Engine;

/// <summary>Passes the touches of each frame to the graphics that they hit. Every finger has a <see cref="Press"/> of its own.</summary>
internal static class PointerDispatch
{
    private static readonly List<Press> _presses = [];

    public static void Run()
    {
        EndLostPresses();
        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) Begin(touch);
            else if (Find(touch.FingerId) is { } press) Continue(press, touch);
        }
    }

    /// <summary>Returns the press of a finger that came down on the interface. It lasts until the finger leaves.</summary>
    public static Press? Find(int fingerId)
    {
        foreach (Press press in _presses)
        {
            if (press.Pointer.PointerId == fingerId) return press;
        }
        return null;
    }

    /// <summary>Ends presses whose finger is gone, or whose number belongs to a new finger.</summary>
    private static void EndLostPresses()
    {
        for (int i = _presses.Count - 1; i >= 0; i--)
        {
            Press press = _presses[i];
            bool isStillTouching = Input.FindTouch(press.Pointer.PointerId) is { Phase: not TouchPhase.Began };
            if (!isStillTouching) End(press, wasCancelled: true);
        }
    }

    private static void Begin(Touch touch)
    {
        if (UserInterface.HitAt(touch.Position) is not { } hit) return;
        ScrollView.StopGliding(hit);
        var press = new Press(touch, hit);
        _presses.Add(press);
        press.Begin();
    }

    private static void Continue(Press press, Touch touch)
    {
        bool wasCancelled = touch.Phase == TouchPhase.Cancelled;
        if (!wasCancelled) press.MoveTo(touch.Position);
        if (touch.IsOver) End(press, wasCancelled);
    }

    private static void End(Press press, bool wasCancelled)
    {
        _presses.Remove(press);
        press.End(wasCancelled);
    }

    [WhenGameEnds]
    private static void Reset() => _presses.Clear();
}
