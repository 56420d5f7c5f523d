namespace Engine;

/// <summary>
/// Collects what the player does between two frames. The window, or a test, calls the public methods at any time, and
/// <see cref="Input"/> takes the result once a frame. Nothing gets lost, however short it was.
/// </summary>
public sealed class InputFeed
{
    private readonly List<Stroke> _strokes = []; // oldest first
    private bool _wasBackPressed;

    /// <summary>How much the device is tilted along the screen's x axis, in g. Stays 0 without a sensor.</summary>
    public float Acceleration { get; set; }

    /// <returns>The finger, which the caller moves and lifts.</returns>
    public Stroke PutFingerDown(Vector2 position) => Add(new Stroke(position, isMouse: false));

    /// <returns>The pressed mouse, which the caller moves and lifts like a finger.</returns>
    public Stroke PressMouse(Vector2 position) => Add(new Stroke(position, isMouse: true));

    /// <summary>Presses the back key.</summary>
    public void PressBack() => _wasBackPressed = true;

    /// <summary>Takes all fingers away from the game, as when another program comes to the front.</summary>
    public void CancelAll()
    {
        foreach (Stroke stroke in _strokes) stroke.Cancel();
    }

    /// <summary>Returns whether the back key was pressed since the last call.</summary>
    internal bool TakeBackPress()
    {
        bool wasPressed = _wasBackPressed;
        _wasBackPressed = false;
        return wasPressed;
    }

    /// <summary>Replaces the touches in the list by those of this frame, oldest first.</summary>
    internal void TakeTouches(List<Touch> touches)
    {
        touches.Clear();
        _strokes.RemoveAll(static stroke => stroke.LastReport is { IsOver: true });

        // Known fingers first: a new one then gets a number that none of them has.
        foreach (Stroke stroke in _strokes)
        {
            if (stroke.LastReport is { } last) touches.Add(stroke.ReportNext(last));
        }
        foreach (Stroke stroke in _strokes)
        {
            if (stroke.LastReport is null) ReportNew(stroke, touches);
        }
    }

    private static void ReportNew(Stroke stroke, List<Touch> touches)
    {
        if (!stroke.IsMouse)
        {
            touches.Add(stroke.ReportStart(LowestFreeId(touches)));
            return;
        }

        // The mouse always has the same id. So the second of two quick clicks waits until the first one is over.
        if (!IsTaken(Touch.MOUSE_ID, touches)) touches.Add(stroke.ReportStart(Touch.MOUSE_ID));
    }

    private Stroke Add(Stroke stroke)
    {
        _strokes.Add(stroke);
        return stroke;
    }

    private static int LowestFreeId(List<Touch> touches)
    {
        int id = 0;
        while (IsTaken(id, touches)) id++;
        return id;
    }

    private static bool IsTaken(int fingerId, List<Touch> touches)
    {
        foreach (Touch touch in touches)
        {
            if (touch.FingerId == fingerId) return true;
        }
        return false;
    }
}
