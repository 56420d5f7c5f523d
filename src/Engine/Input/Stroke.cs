namespace Engine;

/// <summary>
/// One finger, or the pressed mouse, from coming down until it leaves. The window moves it at any time. Once a frame, <see
/// cref="InputFeed"/> reports to the game what has changed, as a <see cref="Touch"/>.
/// </summary>
public sealed class Stroke
{
    private readonly Vector2 _start;
    private TouchPhase? _endPhase; // Ended or Cancelled once the finger has left; the game may learn of that a frame later

    internal Stroke(Vector2 position, bool isMouse)
    {
        _start = position;
        Position = position;
        IsMouse = isMouse;
    }

    /// <summary>In pixels from the lower left corner of the screen.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>What the game was told in the last frame. Null if it doesn't know of this finger yet.</summary>
    public Touch? LastReport { get; private set; }

    internal bool IsMouse { get; }

    /// <summary>Moves the finger, unless it has left already.</summary>
    public void MoveTo(Vector2 position)
    {
        if (_endPhase is null) Position = position;
    }

    /// <summary>The finger leaves the screen.</summary>
    public void Lift() => _endPhase ??= TouchPhase.Ended;

    /// <summary>The system takes the finger away from the game.</summary>
    public void Cancel() => _endPhase ??= TouchPhase.Cancelled;

    internal Touch ReportStart(int fingerId) => Report(new Touch(fingerId, _start, Vector2.Zero, TouchPhase.Began));

    internal Touch ReportNext(Touch last) =>
        Report(new Touch(last.FingerId, Position, Position - last.Position, NextPhase(last)));

    private TouchPhase NextPhase(Touch last)
    {
        bool hasMoved = Position != last.Position;
        if (_endPhase is null) return hasMoved ? TouchPhase.Moved : TouchPhase.Stationary;

        // A thing is let go where the finger leaves. So if a finger moves and leaves between two frames, the game is told of the movement
        // first, and of the end in the next frame. A finger that had not moved before was only a tap, and ends at once, even if it slipped.
        bool wasMovingBefore = last.Position != _start;
        bool endsOneFrameLater = _endPhase is TouchPhase.Ended && hasMoved && wasMovingBefore;
        return endsOneFrameLater ? TouchPhase.Moved : _endPhase.Value;
    }

    private Touch Report(Touch touch)
    {
        LastReport = touch;
        return touch;
    }
}
