namespace Engine;

/// <summary>A finger from coming down to leaving. The host moves it at any time; the game sees it once a frame.</summary>
public sealed class Stroke
{
    private readonly Vector2 _start;
    private TouchPhase? _end;

    internal Stroke(Vector2 position, bool isMouse)
    {
        _start = position;
        Position = position;
        IsMouse = isMouse;
    }

    /// <summary>In pixels from the screen's lower left corner.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>What the game was last told of it; none before its first frame.</summary>
    public Touch? LastReport { get; private set; }

    internal bool IsMouse { get; }

    public void MoveTo(Vector2 position)
    {
        if (_end is null) Position = position;
    }

    public void Lift() => _end ??= TouchPhase.Ended;

    /// <summary>The system has taken the finger away from the game.</summary>
    public void Cancel() => _end ??= TouchPhase.Cancelled;

    internal Touch ReportStart(int fingerId) => Report(new Touch(fingerId, _start, Vector2.Zero, TouchPhase.Began));

    internal Touch ReportNext(Touch last)
    {
        bool hasMoved = Position != last.Position;
        // What a finger carries is let go where the finger leaves, so the last of its way gets a frame of its own.
        // A touch that had not moved before is a tap and ends at once, however far the hand slipped.
        bool endsLater = _end is TouchPhase.Ended && hasMoved && last.Position != _start;
        TouchPhase phase = endsLater ? TouchPhase.Moved : _end ?? (hasMoved ? TouchPhase.Moved : TouchPhase.Stationary);
        return Report(new Touch(last.FingerId, Position, Position - last.Position, phase));
    }

    private Touch Report(Touch touch)
    {
        LastReport = touch;
        return touch;
    }
}
