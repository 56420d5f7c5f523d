namespace Engine;

/// <summary>
/// Keeps the time for the state in which an <see cref="Animator"/> is: how far its clip has played, and which of the clip's calls are due.
/// </summary>
internal sealed class StatePlayback
{
    // Frame times are rounded. With the tolerance, which is added to the time played, a key or a call that is due in this frame never waits
    // for the next.
    private const float TOLERANCE = 1e-4f; // seconds

    private IReadOnlyList<ClipCall> _calls = [];
    private float _blendSeconds;
    private double _secondsPlayed; // over all loops
    private int _callsMade; // over all loops
    private int _loopsDone; // for a clip that doesn't loop: 0 until it is over

    public AnimatorState State { get; private set; } = null!;

    /// <summary>Whether the clip is over or, for a clip that loops, whether a loop has ended in this frame.</summary>
    public bool IsAtEnd { get; private set; }

    /// <summary>How far the blend from the last state's pose has come: 0 shows only that pose, 1 only this state's clip.</summary>
    public float Weight => _blendSeconds > 0f ? Ease.InOutSine.Evaluate((float)_secondsPlayed / _blendSeconds) : 1f;

    private float ClipLength => State.Clip.Length;

    private bool IsLooping => State.Clip.Loops && ClipLength > 0f;

    /// <summary>Starts a state from its beginning. An animator uses one object for all its states, to allocate no memory.</summary>
    public void Begin(AnimatorState state, float blendSeconds)
    {
        State = state;
        _blendSeconds = blendSeconds;
        _calls = state.Clip.Calls;
        _secondsPlayed = 0;
        _callsMade = 0;
        _loopsDone = 0;
        IsAtEnd = false;
    }

    public void Advance(float seconds)
    {
        _secondsPlayed += seconds;
        int loopsBefore = _loopsDone;
        _loopsDone = ClipLength > 0f ? (int)((_secondsPlayed + TOLERANCE) / ClipLength) : 1;
        IsAtEnd = IsLooping ? _loopsDone > loopsBefore : _loopsDone > 0;
    }

    /// <summary>Returns the time in the clip whose pose is to be shown now, in seconds.</summary>
    /// <param name="offset">By how much of a loop a looping clip is shifted: 0.5 is half a loop.</param>
    public float FindClipTime(float offset)
    {
        double time = _secondsPlayed + TOLERANCE;
        if (!IsLooping) return (float)time;
        return (float)((time + Maths.Repeat(offset, 1f) * ClipLength) % ClipLength);
    }

    /// <summary>Returns the next call that is due, and counts it as made. Null if no call is due now.</summary>
    public ClipCall? TakeDueCall()
    {
        if (_calls.Count == 0) return null;

        // Each loop makes all calls once.
        var (loop, index) = Math.DivRem(_callsMade, _calls.Count);
        if (loop > 0 && !IsLooping) return null;
        double dueTime = (double)loop * ClipLength + _calls[index].Time;
        if (dueTime > _secondsPlayed + TOLERANCE) return null;

        _callsMade++;
        return _calls[index];
    }
}
