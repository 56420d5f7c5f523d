namespace Engine;

/// <summary>Where a host puts what the player does between two frames, so that nothing is lost however short it was.</summary>
public sealed class InputFeed
{
    private readonly List<Stroke> _strokes = [];
    private bool _backPressed;

    /// <summary>Along the screen's x axis, in g; stays 0 without a sensor.</summary>
    public float Acceleration { get; set; }

    public Stroke PutFingerDown(Vector2 position) => Add(new Stroke(position, isMouse: false));

    public Stroke PressMouse(Vector2 position) => Add(new Stroke(position, isMouse: true));

    public void PressBack() => _backPressed = true;

    /// <summary>Takes every finger away, as when the game is put aside in mid-drag.</summary>
    public void CancelAll()
    {
        foreach (Stroke stroke in _strokes) stroke.Cancel();
    }

    internal bool TakeBackPress()
    {
        var pressed = _backPressed;
        _backPressed = false;
        return pressed;
    }

    /// <summary>Replaces the list by this frame's touches, oldest first.</summary>
    internal void TakeTouches(List<Touch> touches)
    {
        touches.Clear();
        _strokes.RemoveAll(static stroke => stroke.LastReport is { IsOver: true });

        foreach (Stroke stroke in _strokes)
        {
            if (stroke.LastReport is { } last) touches.Add(stroke.ReportNext(last));
        }

        foreach (Stroke stroke in _strokes)
        {
            if (stroke.LastReport is not null) continue;
            if (!stroke.IsMouse) touches.Add(stroke.ReportStart(LowestFreeId(touches)));
            // The second of two quick clicks waits until the first is over: both have the same id.
            else if (!IsTaken(Touch.MOUSE_ID, touches)) touches.Add(stroke.ReportStart(Touch.MOUSE_ID));
        }
    }

    private Stroke Add(Stroke stroke)
    {
        _strokes.Add(stroke);
        return stroke;
    }

    private static int LowestFreeId(List<Touch> touches)
    {
        var id = 0;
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
