namespace HardUse.Tests;

/// <summary>One finger's way over the screen: down, along a line, perhaps a rest, and off.</summary>
internal sealed class Gesture(Vector2 from, Vector2 to, int movingFrames, int restingFrames, bool isCancelled)
{
    private readonly Stroke _stroke = Input.Feed.PutFingerDown(from);
    private int _age;

    /// <summary>Does one frame of it, and says whether the finger is still down.</summary>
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
