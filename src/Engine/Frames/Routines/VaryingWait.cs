namespace Engine;

/// <summary>
/// A wait for an endless routine that waits a different time in each round. The routine creates one and keeps it, so that it allocates
/// nothing in its rounds.
/// </summary>
[NotSaved]
public sealed class VaryingWait
{
    private readonly Wait _wait = new(WaitKind.GameTime);

    /// <summary>Returns a wait as <see cref="Wait.Seconds"/> does. It must be yielded at once, because the next call changes it.</summary>
    public Wait Seconds(float seconds)
    {
        _wait.Duration = seconds;
        return _wait;
    }
}
