namespace Engine;

/// <summary>One stay in a state: how far its clip has played, and which of its calls have been made.</summary>
internal sealed class StatePlayback
{
    private const float TOLERANCE = 1e-4f;

    private IReadOnlyList<ClipCall> _calls = [];
    private float _blendSeconds;
    private double _time;
    private int _callsMade;
    private int _loopsDone;

    public AnimatorState State { get; private set; } = null!;

    /// <summary>The clip is over, or a loop of it ended in the last step.</summary>
    public bool IsAtEnd { get; private set; }

    /// <summary>How far the blend from the state before has come.</summary>
    public float Weight => _blendSeconds > 0f ? Ease.InOutSine.Evaluate((float)_time / _blendSeconds) : 1f;

    private float Length => State.Clip.Length;

    private bool Loops => State.Clip.Loops && Length > 0f;

    /// <summary>The same object serves each stay, so that what changes its pose by itself leaves no garbage.</summary>
    public void Begin(AnimatorState state, float blendSeconds)
    {
        State = state;
        _blendSeconds = blendSeconds;
        _calls = state.Clip.Calls;
        _time = 0;
        _callsMade = 0;
        _loopsDone = 0;
        IsAtEnd = false;
    }

    public void Advance(float seconds)
    {
        _time += seconds;
        int loopsBefore = _loopsDone;
        _loopsDone = Length > 0f ? (int)((_time + TOLERANCE) / Length) : 1;
        IsAtEnd = _loopsDone > (Loops ? loopsBefore : 0);
    }

    /// <summary>The time in the clip to show, shifted by a share of a loop.</summary>
    public float ClipTime(float offset)
    {
        double time = _time + TOLERANCE; // a key that is due in this frame is not left for the next
        return (float)(Loops ? (time + Maths.Repeat(offset, 1f) * Length) % Length : time);
    }

    /// <summary>The next call that is due, each once a loop; none when there is no more for now.</summary>
    public ClipCall? TakeDueCall()
    {
        if (_calls.Count == 0) return null;
        var (loop, index) = Math.DivRem(_callsMade, _calls.Count);
        if ((loop > 0 && !Loops) || (double)loop * Length + _calls[index].Time > _time + TOLERANCE) return null;
        _callsMade++;
        return _calls[index];
    }
}
