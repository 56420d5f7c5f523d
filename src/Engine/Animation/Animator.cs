namespace Engine;

/// <summary>Whether an animator follows the time scale. The numbers are saved.</summary>
public enum AnimatorUpdateMode { Normal = 0, UnscaledTime = 2 }

/// <summary>Kept for the save format: animators run whether or not they are seen.</summary>
public enum AnimatorCullingMode { AlwaysAnimate = 0, CullTransforms = 1, CullCompletely = 2 }

/// <summary>
/// Animates its object and those below it, such as a dog that walks, sits and barks. Its <see cref="AnimatorController"/> has a state for
/// each of these, with an animation clip. One state plays at a time. Whenever the object is switched on, the first state begins.
/// </summary>
public class Animator : Behaviour
{
    [Saved] private AnimatorController? _controller;

    public float Speed = 1f; // 2 plays the clips twice as fast; below 0 counts as 0
    public AnimatorUpdateMode UpdateMode;
    public bool LogsWarnings = true;
    public bool FiresEvents = true; // whether the clips may call methods

    // Only the save format asks for these.
    public Vector3 RootPosition;
    public Quaternion RootRotation = Quaternion.Identity;
    public bool AppliesRootMotion;
    public bool LayersAffectMassCenter;
    public float FeetPivot = 1f;
    public float RecorderStartTime;
    public float RecorderStopTime;
    public AnimatorCullingMode CullingMode;

    private readonly AnimatorParameters _parameters = new();
    private readonly HashSet<string> _warnings = []; // those that have been logged
    private readonly PoseWriter _poseWriter;

    // The present state. It may begin anew without a change to another one, and then only the count tells.
    private readonly StatePlayback _playback = new(); // only has a meaning while _hasState is true
    private bool _hasState; // false until the first state begins, which happens when it is first needed
    private int _beginCount; // how often a state has begun
    private int _shownBeginCount; // the count when a pose was shown last

    private bool _isStopped;
    private bool _startsOverWhenEnabled; // when the object is switched on again, the first state begins

    public Animator() => _poseWriter = new PoseWriter(this);

    /// <summary>The states that this animator can play. A new controller begins with its first state.</summary>
    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            if (ReferenceEquals(_controller, value)) return;
            _controller = value;
            _hasState = false;
            _isStopped = false;
            _parameters.Clear(_controller.OrNone()?.ParameterCount ?? 0);
        }
    }

    /// <summary>
    /// The name of the present state. Empty if there is no controller. <see cref="Play"/> changes it at once. If no state has begun yet,
    /// reading this begins the first one.
    /// </summary>
    public string StateName => BeginFirstStateIfNone() ? _playback.State.Name : "";

    /// <summary>The length of the present state's clip in seconds.</summary>
    public float StateLength => BeginFirstStateIfNone() ? _playback.State.Clip.Length : 0f;

    /// <summary>
    /// Returns a number that can stand for a parameter's name, to find the parameter more quickly. Never save it: the next start of the
    /// program gives the same name another number. That two names get the same number is so unlikely that nothing guards against it.
    /// </summary>
    public static int HashOf(string name) => name.GetHashCode();

    /// <summary>Begins a state at once, even if it is the present one.</summary>
    /// <remarks>If the object is switched off, this is forgotten: the first state begins once the object is on again.</remarks>
    public void Play(string state)
    {
        if (_controller.OrNone()?.FindState(state) is { } found) Enter(found, blendSeconds: 0f);
        else WarnOnce($"there is no state '{state}'");
    }

    /// <summary>Holds the present pose until <see cref="Play"/> is called, or until a parameter leads to another state.</summary>
    public void Stop() => _isStopped = true;

    /// <summary>Sets a trigger. It stays set until it has led to another state.</summary>
    public void SetTrigger(string name) => Set(HashOf(name), name, AnimatorParameterKind.Trigger, 1f);

    /// <summary>Takes back a trigger that has not yet led to another state.</summary>
    public void ResetTrigger(string name) => Set(HashOf(name), name, AnimatorParameterKind.Trigger, 0f);

    public void SetBool(string name, bool value) => Set(HashOf(name), name, AnimatorParameterKind.Bool, value ? 1f : 0f);

    /// <param name="hash">The result of <see cref="HashOf"/> for the parameter's name.</param>
    public void SetBool(int hash, bool value) => Set(hash, name: null, AnimatorParameterKind.Bool, value ? 1f : 0f);

    public void SetFloat(string name, float value) => Set(HashOf(name), name, AnimatorParameterKind.Float, value);

    protected override void WhenEnabled()
    {
        Animators.Active.Add(this);
        if (!_startsOverWhenEnabled) return;
        _hasState = false;
        _isStopped = false;
        _startsOverWhenEnabled = false;
    }

    protected override void WhenDisabled()
    {
        Animators.Active.Remove(this);
        NoteWhetherObjectIsOff();
    }

    /// <summary>Shows the pose of the next frame, and makes the clip's calls that are due.</summary>
    internal void Step()
    {
        if (!BeginFirstStateIfNone()) return;
        TakeTransition();
        if (_isStopped) return;

        int beginCount = _beginCount;
        ShowNextPose();

        // The clip's calls, and objects that the pose switches on, may stop this animator, switch it off, or make it play another state.
        while (IsStillPlaying(beginCount) && _playback.TakeDueCall() is { } call)
        {
            if (FiresEvents && !call.TryMake(GameObject)) WarnOnce($"no component has a fitting method '{call.Method}'");
        }
    }

    /// <summary>Returns whether the present state has gone on without a break since <see cref="_beginCount"/> had a value.</summary>
    private bool IsStillPlaying(int beginCount) => _hasState && _beginCount == beginCount && !_isStopped && IsActiveAndEnabled;

    /// <summary>Logs a warning, unless this animator has logged the same one before.</summary>
    internal void WarnOnce(string what)
    {
        if (LogsWarnings && _warnings.Add(what)) Log.Warning($"Animator on {Name}: {what}.", this);
    }

    /// <param name="name">The parameter's name for the warning, if it is known.</param>
    private void Set(int hash, string? name, AnimatorParameterKind kind, float value)
    {
        if (_controller != null && _controller.HasParameter(hash, kind)) _parameters[hash] = value;
        else WarnOnce($"there is no {kind} parameter '{name ?? (object)hash}'");
    }

    private void ShowNextPose()
    {
        AnimatorState state = _playback.State;
        if (_shownBeginCount != _beginCount) _poseWriter.SwitchTo(state.Clip);
        _shownBeginCount = _beginCount;

        float seconds = UpdateMode == AnimatorUpdateMode.UnscaledTime ? Time.UnscaledDelta : Time.Delta;
        _playback.Advance(seconds * MathF.Max(Speed, 0f));
        float offset = state.OffsetParameter is { } parameter ? _parameters[parameter] : 0f;
        _poseWriter.Show(_playback.FindClipTime(offset), _playback.Weight);
    }

    /// <summary>Begins the controller's first state if no state has begun.</summary>
    /// <returns>False if there is no state to play.</returns>
    private bool BeginFirstStateIfNone()
    {
        if (!_hasState && _controller.OrNone() is { States: [var first, ..] }) Begin(first, blendSeconds: 0f);
        return _hasState;
    }

    private void Begin(AnimatorState state, float blendSeconds)
    {
        _playback.Begin(state, blendSeconds);
        _hasState = true;
        _beginCount++;
    }

    /// <summary>Changes to a state, even if this animator was stopped.</summary>
    private void Enter(AnimatorState state, float blendSeconds)
    {
        Begin(state, blendSeconds);
        _isStopped = false;
        NoteWhetherObjectIsOff();
    }

    // If only this component is switched off, and not its object, the state goes on later where it was. Otherwise the first one begins.
    private void NoteWhetherObjectIsOff() => _startsOverWhenEnabled = !GameObject.IsActiveInHierarchy;

    /// <summary>Changes to another state if a transition's conditions hold.</summary>
    private void TakeTransition()
    {
        AnimatorState present = _playback.State;
        foreach (AnimatorTransition transition in _controller!.FromAnyState)
        {
            // Without a trigger, the conditions may hold for a long time. The present state would then begin anew in every frame.
            bool wouldRepeat = transition.To == present && !transition.HasTrigger;
            if (!wouldRepeat && TryTake(transition)) return;
        }
        foreach (AnimatorTransition transition in present.Transitions)
        {
            if (TryTake(transition)) return;
        }
    }

    private bool TryTake(AnimatorTransition transition)
    {
        bool isAtEnd = _playback.IsAtEnd && !_isStopped;
        if (!transition.TryTake(_parameters, isAtEnd)) return false;
        Enter(transition.To, transition.BlendSeconds);
        return true;
    }
}
