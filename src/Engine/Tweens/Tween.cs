namespace Engine;

/// <summary>What a tween does after each loop: begin again at its start, or run back. The numbers are saved.</summary>
public enum LoopKind { Restart = 0, BackAndForth = 1 }

/// <summary>
/// A change that is spread over time, such as a thing that glides to another place or a sound that fades out. Methods like
/// <see cref="TransformTweens.TweenPosition"/> start one, and return it so that it can be set up further.
/// </summary>
/// <remarks>
/// <para>A tween reads the value from which it starts when its delay is over, not when it is made. With neither a length nor a delay it
/// writes its end value at once, but even then it completes only in the next frame. So there is time to add a handler.</para>
/// <para>Calls to a tween that has ended do nothing. So it does no harm to keep one and to kill it later.</para>
/// <para>What moves all the time can pass its last tween as <c>reuse</c> when it starts the next, so that no memory is allocated. If the
/// last one has played to its end, on the same target and in the same way, it becomes the new one. No other code may hold on to it
/// then.</para>
/// </remarks>
/// <example><c>transform.TweenPosition(to, 0.3f).Eased(Ease.OutBack).WhenComplete(Land);</c></example>
[NotSaved]
public abstract partial class Tween
{
    /// <summary>The number of loops of a tween that runs until it is killed.</summary>
    public const int ENDLESS = -1;

    // Frame times are rounded. Without a tolerance, 15 frames of 1/30 second might not complete a tween of half a second.
    private const double TOLERANCE = 1e-4; // seconds

    private double _delayLeft; // seconds
    private double _secondsPlayed; // over all loops, without the delay
    private int _loopsDone;

    // The life of a tween. It may also be paused or killed at any time.
    //   Waiting for its delay   Nothing is set, except _hasReadStart if ShowStart was called.
    //   Running                 _hasReadStart and _hasStarted stay on from here.
    //   Complete                IsComplete is on, and _hasEnded too, unless IsKept is on. A kept tween can be rewound, and then runs again.
    private bool _hasReadStart;
    private bool _hasStarted;
    private bool _hasEnded; // for good, unless TryReuse makes a new tween of it
    private bool _isKilled; // true from the beginning of Kill, and _hasEnded from its end

    private protected Tween(object? target, float seconds, float delay)
    {
        Target = target;
        SetTimes(seconds, delay);
    }

    /// <summary>The delay is over and the start value has been read.</summary>
    public event Action? Started;

    /// <summary>A new value has been written.</summary>
    public event Action? Stepped;

    /// <summary>One or more loops have ended in this frame.</summary>
    public event Action? LoopCompleted;

    /// <summary>The end value of the last loop has been written.</summary>
    public event Action? Completed;

    /// <summary><see cref="Kill"/> has ended this tween, with or without completing it.</summary>
    public event Action? Killed;

    /// <summary>
    /// The object that this tween belongs to, mostly the component that it changes. If the object is destroyed, the tween ends without
    /// raising an event. Null if the tween belongs to nobody.
    /// </summary>
    public object? Target { get; }

    /// <summary>The seconds of one loop. A speed-based tween holds its speed here until it has started.</summary>
    public float Duration { get; private protected set; }

    /// <summary>The seconds to wait before the first loop.</summary>
    public float Delay { get; private set; }

    /// <summary>False once this tween has completed or was killed, or its target was destroyed.</summary>
    public bool IsActive => !_hasEnded && !HasLostTarget;

    /// <summary>Whether this tween is running or waiting for the end of its delay.</summary>
    public bool IsPlaying => IsActive && !IsPaused && !IsComplete;

    public bool IsPaused { get; private set; }

    /// <summary>Whether the last loop is over. A tween that was killed before is not complete.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>The seconds played over all loops, without the delay. 0 when this tween is not active.</summary>
    public float Elapsed => IsActive ? (float)_secondsPlayed : 0f;

    /// <summary>Whether this tween is part of a <see cref="SequenceTween"/>, which then moves it instead of <see cref="Tweens"/>.</summary>
    internal bool IsInSequence { get; set; }

    /// <summary>The seconds of all loops, without the delay.</summary>
    internal double TotalDuration => IsEndless ? double.PositiveInfinity : (double)Duration * Loops;

    internal virtual bool HasLostTarget => Target is not null && !Object.IsAlive(Target);

    /// <summary>
    /// Whether this tween writes its end value when it is launched. <see cref="Stillness"/> isn't told of it, as nothing remains to be
    /// finished.
    /// </summary>
    private protected virtual bool IsInstant => Duration == 0f && Delay == 0f;

    /// <summary>
    /// How far the value has to go, in the unit that <see cref="SpeedBased"/> counts. Known once <see cref="ReadStart"/> was called.
    /// </summary>
    private protected virtual float Distance => 1f;

    /// <summary>Ends this tween.</summary>
    /// <param name="complete">
    /// Whether the tween jumps to its end first, and raises the events of its end. If not, or if it is endless, it stops where it is.
    /// </param>
    public void Kill(bool complete = false)
    {
        if (!IsActive || _isKilled) return;
        _isKilled = true;
        if (complete && !IsEndless && !IsComplete)
        {
            StartOnce();
            PlayTo(TotalDuration);
        }
        _hasEnded = true;
        if (!IsInstant) Stillness.NoteActivity();
        Raise(Killed);
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Skips the delay and shows the value of a certain time.</summary>
    /// <param name="seconds">Counted over all loops. From the end of the last loop on, the tween completes in the next frame.</param>
    public void GoTo(float seconds)
    {
        if (!IsActive) return;
        _delayLeft = 0.0;
        IsComplete = false;
        StartOnce();
        ShowAt(seconds);
    }

    /// <summary>Shows the start value again, and pauses. <see cref="Resume"/> then plays everything again, with the delay.</summary>
    internal void Rewind()
    {
        if (!IsActive) return;
        _delayLeft = Delay;
        _secondsPlayed = 0.0;
        _loopsDone = 0;
        IsComplete = false;
        IsPaused = true;
        if (_hasReadStart) Write(0f);
    }

    /// <summary>Starts this tween: from now on, <see cref="Tweens"/> moves it on in each frame.</summary>
    internal Tween Launch()
    {
        if (!IsActive) return this;
        Tweens.Add(this);
        if (IsInstant) GoTo(0f);
        else Stillness.NoteActivity();
        return this;
    }

    /// <summary>Shows the start value at once, though the delay is not yet over.</summary>
    internal void ShowStart()
    {
        ReadStartOnce();
        Write(0f);
    }

    /// <summary>Plays on for some seconds, first through what is left of the delay.</summary>
    internal void Advance(float seconds)
    {
        _delayLeft -= seconds;
        if (_delayLeft > TOLERANCE) return;

        double secondsAfterDelay = Math.Max(-_delayLeft, 0.0);
        _delayLeft = 0.0;
        StartOnce();
        PlayTo(_secondsPlayed + secondsAfterDelay);
    }

    /// <summary>Plays to a certain time as part of a sequence, forwards or backwards.</summary>
    /// <param name="seconds">Since this part's turn began, with its delay. Below 0 when the turn is still to come.</param>
    internal void PlayInSequenceTo(double seconds)
    {
        double secondsAfterDelay = seconds - Delay;
        bool isStillToCome = secondsAfterDelay < -TOLERANCE;
        if (isStillToCome)
        {
            bool isAtStart = _secondsPlayed == 0.0 && !IsComplete;
            if (isAtStart) return;
            IsComplete = false;
            StartOnce();
            ShowAt(0.0);
            return;
        }

        bool isOver = secondsAfterDelay >= TotalDuration - TOLERANCE;
        if (isOver && IsComplete) return;
        IsComplete = false;
        StartOnce();
        PlayTo(secondsAfterDelay);
    }

    /// <summary>
    /// Resets this tween so that it can be launched again as a new one. That is possible only if it has played to its end by itself.
    /// </summary>
    /// <returns>False if it can't be used again. Nothing has changed then.</returns>
    private protected bool TryReuse(object? target, float seconds, float delay)
    {
        // Even a handler of Completed may reuse its tween, because PlayTo does nothing more after that event. But Kill does.
        bool hasCompletedByItself = IsComplete && _hasEnded && !_isKilled;
        if (!hasCompletedByItself || IsInSequence || !ReferenceEquals(target, Target)) return false;

        Tweens.Remove(this);
        Started = Stepped = LoopCompleted = Completed = Killed = null;
        _hasEnded = _hasReadStart = _hasStarted = false;
        IsComplete = IsPaused = false;
        _secondsPlayed = 0.0;
        _loopsDone = 0;
        SetTimes(seconds, delay);
        ResetOptions();
        return true;
    }

    /// <summary>Reads from the target what this tween starts from. Called once, before the first <see cref="Write"/>.</summary>
    private protected abstract void ReadStart();

    /// <summary>Changes the target to the value of a certain time.</summary>
    /// <param name="fraction">How much of one loop is over, from 0 to 1. <see cref="Progress"/> applies the ease to it.</param>
    private protected abstract void Write(float fraction);

    /// <summary>
    /// Called when a loop has ended between two frames, before <see cref="Write"/> shows the next loop. Most tweens needn't show that
    /// moment.
    /// </summary>
    private protected virtual void WriteLoopEnd(float fraction) { }

    private void SetTimes(float seconds, float delay)
    {
        Duration = seconds > 0f ? seconds : 0f;
        Delay = delay > 0f ? delay : 0f;
        _delayLeft = Delay;
    }

    private void StartOnce()
    {
        if (_hasStarted) return;
        _hasStarted = true;
        ReadStartOnce();
        Raise(Started);
    }

    private void ReadStartOnce()
    {
        if (_hasReadStart) return;
        _hasReadStart = true;
        try { ReadStart(); }
        catch (Exception failure) { Fail(failure); }

        if (!IsSpeedBased || Duration <= 0f) return;
        float speed = Duration;
        Duration = Distance / speed;
    }

    /// <summary>Shows the value of a certain time, and completes this tween if its last loop is over.</summary>
    private void PlayTo(double seconds)
    {
        int loopsBefore = _loopsDone;
        ShowAt(seconds);

        // Any handler may kill the tween or destroy its target. So IsActive is asked again after each event.
        if (_loopsDone > loopsBefore && IsActive) Raise(LoopCompleted);
        if (_secondsPlayed < TotalDuration || !IsActive) return;

        IsComplete = true;
        _hasEnded = !IsKept;
        Raise(Completed);
    }

    /// <summary>Shows the value of a certain time over all loops, but never completes this tween.</summary>
    private void ShowAt(double seconds)
    {
        if (!IsActive) return;

        bool isAtEnd = seconds >= TotalDuration - TOLERANCE;
        _secondsPlayed = isAtEnd ? TotalDuration : Math.Max(seconds, 0.0);

        var (shownLoop, fraction, loopsDone) = isAtEnd ? (Loops - 1, 1f, Loops) : LocateInLoops(_secondsPlayed);
        try
        {
            bool hasLeftLoop = shownLoop > _loopsDone; // the loop that the last call showed has the number _loopsDone
            if (hasLeftLoop) WriteLoopEnd(InDirectionOf(_loopsDone, 1f));
            _loopsDone = loopsDone;
            Write(InDirectionOf(shownLoop, fraction));
        }
        catch (Exception failure) { Fail(failure); }
        if (IsActive) Raise(Stepped);
    }

    /// <summary>Finds the loop in which a time lies.</summary>
    /// <returns>The loop, counted from 0; how much of it is over, from 0 to 1; and how many loops have ended by then.</returns>
    private (int Loop, float Fraction, int LoopsDone) LocateInLoops(double seconds)
    {
        if (Duration == 0f) return (0, 1f, 1); // an endless tween without a length always shows its end
        double loopsPlayed = seconds / Duration;
        int loop = (int)loopsPlayed;
        return (loop, (float)(loopsPlayed - loop), loop);
    }

    private void Fail(Exception failure)
    {
        _hasEnded = true; // otherwise it would fail again in every frame
        Log.Exception(failure, Target as Object);
    }

    /// <summary>Turns a fraction round if that loop runs backwards.</summary>
    private float InDirectionOf(int loop, float fraction)
    {
        bool runsBack = LoopKind == LoopKind.BackAndForth && loop % 2 == 1;
        return runsBack ? 1f - fraction : fraction;
    }

    private void Raise(Action? handlers) => Guarded.CallEach(handlers, Target as Object);
}
