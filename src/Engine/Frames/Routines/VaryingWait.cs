namespace Engine;

/// <summary>Lets a routine wait for another time in each of its rounds, without leaving garbage.</summary>
[NotSaved]
public sealed class VaryingWait
{
    private readonly Wait _wait = new(WaitKind.GameTime);

    /// <summary>As <see cref="Wait.Seconds"/>, but to be yielded at once: the next call changes it.</summary>
    public Wait Seconds(float seconds)
    {
        _wait.Duration = seconds;
        return _wait;
    }
}
