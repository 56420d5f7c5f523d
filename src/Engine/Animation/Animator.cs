namespace Engine;

/// <summary>Whether an animator follows the time scale. The numbers are saved.</summary>
public enum AnimatorUpdateMode { Normal = 0, UnscaledTime = 2 }

/// <summary>Kept for the save format: animators run whether or not they are seen.</summary>
public enum AnimatorCullingMode { AlwaysAnimate = 0, CullTransforms = 1, CullCompletely = 2 }

/// <summary>Plays the states of a controller on its object, beginning in the first each time the object is switched on.</summary>
public class Animator : Behaviour
{
    [Saved] private AnimatorController? _controller;

    public float Speed = 1f;
    public AnimatorUpdateMode UpdateMode;
    public bool LogsWarnings = true;

    /// <summary>Whether the clips' calls are made.</summary>
    public bool FiresEvents = true;

    // These have no effect in a flat world; saves hold them.
    public Vector3 RootPosition;
    public Quaternion RootRotation = Quaternion.Identity;
    public bool AppliesRootMotion;
    public bool LayersAffectMassCenter;
    public float FeetPivot = 1f;
    public float RecorderStartTime;
    public float RecorderStopTime;
    public AnimatorCullingMode CullingMode;

    private readonly AnimatorParameters _parameters = new();
    private readonly HashSet<string> _warnings = [];
    private readonly Puppet _puppet;
    private readonly StatePlayback _playback = new();
    // Each stay in a state has a number; 0 is none.
    private int _stay;
    private int _posedStay;
    private int _lastStay;
    private bool _isStopped;
    private bool _beginsAnew;

    public Animator() => _puppet = new Puppet(this);

    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            if (ReferenceEquals(_controller, value)) return;
            _controller = value;
            _stay = 0;
            _isStopped = false;
            _parameters.Clear(_controller.OrNone()?.ParameterCount ?? 0);
        }
    }

    /// <summary>The name of the present state, already right directly after <see cref="Play"/>; empty without one.</summary>
    public string StateName => Playback?.State.Name ?? "";

    /// <summary>The length of the present state's clip in seconds.</summary>
    public float StateLength => Playback?.State.Clip.Length ?? 0f;

    private StatePlayback? Playback
    {
        get
        {
            if (_stay == 0 && _controller.OrNone() is { States: [var first, ..] }) Begin(first, 0f);
            return _stay == 0 ? null : _playback;
        }
    }

    /// <summary>The number by which a parameter may be named; it holds until the program ends.</summary>
    public static int HashOf(string name) => name.GetHashCode();

    /// <summary>Goes to the start of a state at once, also if it is the present one.</summary>
    public void Play(string state)
    {
        if (_controller.OrNone()?.FindState(state) is { } found) Enter(found, 0f);
        else WarnOnce($"there is no state '{state}'");
    }

    /// <summary>Leaves everything as it stands until a state is played or a transition is taken.</summary>
    public void Stop() => _isStopped = true;

    /// <summary>Stays set until a transition uses it up.</summary>
    public void SetTrigger(string name) => Set(HashOf(name), name, AnimatorParameterKind.Trigger, 1f);

    /// <summary>Takes back a trigger that no transition has used up.</summary>
    public void ResetTrigger(string name) => Set(HashOf(name), name, AnimatorParameterKind.Trigger, 0f);

    public void SetBool(string name, bool value) => Set(HashOf(name), name, AnimatorParameterKind.Bool, value ? 1f : 0f);

    public void SetBool(int hash, bool value) => Set(hash, null, AnimatorParameterKind.Bool, value ? 1f : 0f);

    public void SetFloat(string name, float value) => Set(HashOf(name), name, AnimatorParameterKind.Float, value);

    protected override void WhenEnabled()
    {
        Animators.Active.Add(this);
        if (_beginsAnew)
        {
            _stay = 0;
            _isStopped = false;
            _beginsAnew = false;
        }
    }

    protected override void WhenDisabled()
    {
        Animators.Active.Remove(this);
        _beginsAnew = !GameObject.IsActiveInHierarchy; // its own switch only holds it still
    }

    internal void Step()
    {
        if (Playback is not { } before) return;
        TakeTransition(before);
        if (_isStopped || Playback is not { } playback) return;

        int stay = _stay;
        if (_posedStay != stay) _puppet.Switch(playback.State.Clip);
        _posedStay = stay;
        float seconds = UpdateMode == AnimatorUpdateMode.UnscaledTime ? Time.UnscaledDelta : Time.Delta;
        playback.Advance(seconds * MathF.Max(Speed, 0f));
        float offset = playback.State.OffsetParameter is { } parameter ? _parameters[parameter] : 0f;
        _puppet.Pose(playback.ClipTime(offset), playback.Weight);

        // A call may play another state, or switch off or destroy the object.
        while (_stay == stay && !_isStopped && IsActiveAndEnabled && playback.TakeDueCall() is { } call)
            if (FiresEvents && !call.TryMake(GameObject)) WarnOnce($"no component has a fitting method '{call.Method}'");
    }

    internal void WarnOnce(string what)
    {
        if (LogsWarnings && _warnings.Add(what)) Log.Warning($"Animator on {Name}: {what}.", this);
    }

    private void Set(int hash, string? name, AnimatorParameterKind kind, float value)
    {
        if (_controller != null && _controller.Has(hash, kind)) _parameters[hash] = value;
        else WarnOnce($"there is no {kind} parameter '{name ?? (object)hash}'");
    }

    private void Enter(AnimatorState state, float blendSeconds)
    {
        Begin(state, blendSeconds);
        _isStopped = false;
        _beginsAnew = !GameObject.IsActiveInHierarchy;
    }

    private void Begin(AnimatorState state, float blendSeconds)
    {
        _playback.Begin(state, blendSeconds);
        _stay = ++_lastStay;
    }

    private void TakeTransition(StatePlayback playback)
    {
        foreach (AnimatorTransition transition in _controller!.FromAnyState)
        {
            // A flag that stays set would begin its state anew in every frame.
            bool wouldStutter = transition.To == playback.State && !transition.HasTrigger;
            if (!wouldStutter && TryTake(transition, playback)) return;
        }
        foreach (AnimatorTransition transition in playback.State.Transitions)
            if (TryTake(transition, playback)) return;
    }

    private bool TryTake(AnimatorTransition transition, StatePlayback playback)
    {
        if (!transition.TryTake(_parameters, playback.IsAtEnd && !_isStopped)) return false;
        Enter(transition.To, transition.BlendSeconds);
        return true;
    }
}
