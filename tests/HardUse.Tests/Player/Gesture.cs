namespace HardUse.Tests;

/// <summary>What one finger does: it touches the screen, moves along a line, perhaps rests at the end, and leaves the screen.</summary>
/// <param name="isCancelled">Whether the system takes the touch away at the end, instead of the finger being lifted.</param>
internal sealed class Gesture(Vector2 from, Vector2 to, int movingFrames, int restingFrames, bool isCancelled)
{
    private readonly Stroke _stroke = Input.Feed.PutFingerDown(from);
    private int _age; // frames

    /// <summary>Moves the finger for one frame.</summary>
    /// <returns>Whether the finger is still on the screen.</returns>
    public bool GoOn()
    {
        _age++;
        if (_age <= movingFrames) _stroke.MoveTo(Vector2.Lerp(from, to, (float)_age / movingFrames));
        if (_age < movingFrames + restingFrames) return true;

        if (isCancelled) _stroke.Cancel();
        else _stroke.Lift();
        return false;
    }
}
