namespace Engine;

/// <summary>How a tween goes on after each loop. The numbers are saved.</summary>
public enum LoopKind { Restart = 0, BackAndForth = 1 }

/// <summary>
/// A change spread over time. It reads where it starts at its first step after the delay, and never completes inside the
/// call that makes it. A handle stays harmless for ever: once its tween has ended, nothing done to it has any effect.
/// </summary>
/// <remarks>
/// What moves for ever leaves no garbage if it hands in its last tween as <c>reuse</c>. If that has played to its end, on
/// the same target and in the same way, it becomes the new one: so nobody else may have kept its handle.
/// </remarks>
/// <example><c>transform.TweenPosition(to, 0.3f).Eased(Ease.OutBack).WhenComplete(Land);</c></example>
[NotSaved]
public abstract partial class Tween
{
    /// <summary>The number of loops of a tween that runs until it is killed.</summary>
    public const int ENDLESS = -1;

    // Fifteen frames of a thirtieth must make half a second, however they were rounded.
    private const double TOLERANCE = 1e-4;

    private double _delayLeft;
    private double _position;
    private int _loopsDone;
    private bool _hasReadStart;
    private bool _hasBegun;
    private bool _isKilling;

    private protected Tween(object? target, float seconds, float delay)
    {
        Target = target;
        SetTimes(seconds, delay);
    }

    /// <summary>The delay is over and the start value has been read.</summary>
    public event Action? Started;

    /// <summary>A new value has been written.</summary>
    public event Action? Stepped;

    /// <summary>One or more loops have ended in this step.</summary>
    public event Action? LoopCompleted;

    /// <summary>The end value has been written.</summary>
    public event Action? Completed;

    /// <summary>It was ended by <see cref="Kill"/>, with or without completing.</summary>
    public event Action? Killed;

    /// <summary>The very object that it was made on, with which it ends silently; none for one that belongs to nobody.</summary>
    public object? Target { get; }

    /// <summary>Seconds for one loop. For a speed-based tween it holds the speed until the tween has started.</summary>
    public float Duration { get; private protected set; }

    public float Delay { get; private set; }

    /// <summary>False once it has completed or was killed, or its target is gone.</summary>
    public bool IsActive => !HasEnded && !HasLostTarget;

    public bool IsPlaying => IsActive && !IsPaused && !IsComplete;

    public bool IsPaused { get; private set; }

    public bool IsComplete { get; private set; }

    /// <summary>Seconds played over all loops, without the delay; 0 when it is not active.</summary>
    public float Elapsed => IsActive ? (float)_position : 0f;

    /// <summary>It is a part of a sequence, which moves it in the runner's place.</summary>
    internal bool IsInSequence { get; set; }

    internal double TotalDuration => IsEndless ? double.PositiveInfinity : (double)Duration * Loops;

    internal virtual bool HasLostTarget => Target is not null && !Object.IsAlive(Target);

    private bool HasEnded { get; set; }

    private protected virtual bool IsInstant => Duration == 0f && Delay == 0f;

    /// <summary>How far it has to go, for a speed-based tween; asked after <see cref="ReadStart"/>.</summary>
    private protected virtual float Distance => 1f;

    /// <summary>Ends it where it is, or with <paramref name="complete"/> at its end, unless it is endless.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsActive || _isKilling) return;
        _isKilling = true;
        if (complete && !IsEndless && !IsComplete)
        {
            Begin();
            MoveTo(TotalDuration);
        }
        HasEnded = true;
        if (!IsInstant) Stillness.Break();
        Raise(Killed);
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Jumps to a time over all loops, skipping the delay. At or past the end, it completes at its next step.</summary>
    public void GoTo(float seconds)
    {
        if (!IsActive) return;
        _delayLeft = 0.0;
        IsComplete = false;
        Begin();
        Show(seconds);
    }

    /// <summary>Puts back the start value and waits, paused, to play again with its delay.</summary>
    internal void Rewind()
    {
        if (!IsActive) return;
        _delayLeft = Delay;
        _position = 0.0;
        _loopsDone = 0;
        IsComplete = false;
        IsPaused = true;
        if (_hasReadStart) Write(0f);
    }

    /// <summary>Hands it to the runner. One of no length and no delay writes its end value here and now.</summary>
    internal Tween Launch()
    {
        if (!IsActive) return this;
        Tweens.Add(this);
        if (IsInstant) GoTo(0f);
        else Stillness.Break();
        return this;
    }

    /// <summary>Reads and shows the start value ahead of the delay.</summary>
    internal void ShowStart()
    {
        ReadStartOnce();
        Write(0f);
    }

    internal void Advance(float seconds)
    {
        _delayLeft -= seconds;
        if (_delayLeft > TOLERANCE) return;

        double played = Math.Max(-_delayLeft, 0.0);
        _delayLeft = 0.0;
        Begin();
        MoveTo(_position + played);
    }

    /// <summary>Plays to a time that counts the delay, as a part of a sequence.</summary>
    internal void Follow(double time)
    {
        time -= Delay;
        bool isAhead = time < -TOLERANCE;
        bool isBehind = time >= TotalDuration - TOLERANCE;
        if (isAhead ? _position == 0.0 && !IsComplete : isBehind && IsComplete) return;

        IsComplete = false;
        Begin();
        if (isAhead) Show(0.0);
        else MoveTo(time);
    }

    /// <summary>Makes it as new, ready to be launched, if it has played to its end by itself; says whether it did.</summary>
    private protected bool TryRenew(object? target, float seconds, float delay)
    {
        // Only such a one has nothing left to do further up the stack, even while it tells of its end.
        if (!IsComplete || !HasEnded || _isKilling || IsInSequence || !ReferenceEquals(target, Target)) return false;

        Tweens.Remove(this);
        Started = Stepped = LoopCompleted = Completed = Killed = null;
        HasEnded = IsComplete = IsPaused = _hasReadStart = _hasBegun = false;
        _position = 0.0;
        _loopsDone = 0;
        SetTimes(seconds, delay);
        ResetOptions();
        return true;
    }

    /// <summary>Remembers what the target looks like, at the first step.</summary>
    private protected abstract void ReadStart();

    /// <summary>Writes the value for a fraction of one loop, not yet eased.</summary>
    private protected abstract void Write(float fraction);

    /// <summary>A loop has ended between two steps.</summary>
    private protected virtual void PassLoopEnd(float fraction) { }

    private void SetTimes(float seconds, float delay)
    {
        Duration = seconds > 0f ? seconds : 0f;
        _delayLeft = Delay = delay > 0f ? delay : 0f;
    }

    private void Begin()
    {
        if (_hasBegun) return;
        _hasBegun = true;
        ReadStartOnce();
        Raise(Started);
    }

    private void ReadStartOnce()
    {
        if (_hasReadStart) return;
        _hasReadStart = true;
        try { ReadStart(); }
        catch (Exception failure) { Fail(failure); }
        if (IsSpeedBased && Duration > 0f) Duration = Distance / Duration;
    }

    // Any handler may kill the tween or destroy its target: hence all the asking whether it is still active.
    private void MoveTo(double position)
    {
        int loopsBefore = _loopsDone;
        Show(position);
        if (_loopsDone > loopsBefore && IsActive) Raise(LoopCompleted);
        if (_position < TotalDuration || !IsActive) return;

        IsComplete = true;
        HasEnded = !IsKept;
        Raise(Completed);
    }

    private void Show(double position)
    {
        if (!IsActive) return;

        bool isAtEnd = position >= TotalDuration - TOLERANCE;
        _position = isAtEnd ? TotalDuration : Math.Max(position, 0.0);
        double loops = isAtEnd ? Loops : Duration > 0f ? _position / Duration : 1.0;
        int loop = isAtEnd || Duration == 0f ? (int)loops - 1 : (int)loops;
        try
        {
            if (loop > _loopsDone) PassLoopEnd(Directed(1f, _loopsDone));
            _loopsDone = (int)loops;
            Write(Directed((float)(loops - loop), loop));
        }
        catch (Exception failure) { Fail(failure); }
        if (IsActive) Raise(Stepped);
    }

    private void Fail(Exception failure)
    {
        HasEnded = true; // or it would fail again in every frame
        Log.Exception(failure, Target as Object);
    }

    private float Directed(float fraction, int loop) =>
        LoopKind == LoopKind.BackAndForth && loop % 2 == 1 ? 1f - fraction : fraction;

    private void Raise(Action? handlers) => Guarded.CallEach(handlers, Target as Object);
}
