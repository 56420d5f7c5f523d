using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What the positions of a movement are measured from. The numbers are saved.</summary>
public enum SpacePosition
{
    Local = 0, // from the parent
    Global = 1, // from the origin of the world
}

/// <summary>
/// A lift, such as a cup that hangs from a dandelion. It moves a socket from this object's place to another place and back. Nobody can be
/// taken out of the socket on the way. A fairy in it stands on the way, and sits before and after.
/// </summary>
[Saved]
public sealed class CorvelleSecondCustomAnimation : Prop
{
    private const float SAME_PLACE = 0.01f; // units: the lift is at its top if it is nearer than this

    public Transform? targetGObject; // what moves, with its socket; without it, this object moves
    public AnimationCurve AnimationCurve_X = AnimationCurve.Linear(); // the share of the way to the side, by the share of the time
    public AnimationCurve AnimationCurve_y = AnimationCurve.Linear(); // the share of the way up, by the share of the time
    public float DurationTime = 1; // seconds in each direction
    public SpacePosition TransformSpace;
    public Vector2 MoveToPosition; // the other end of the way
    public FrameworkEvent OnAnimationExecuteStart = new(); // it leaves this object's place
    public FrameworkEvent OnAnimationExecuteEnd = new(); // it has arrived at the other end
    public FrameworkEvent OnAnimationRevertStart = new(); // it leaves the other end
    public FrameworkEvent OnAnimationRevertEnd = new(); // it is back
    public FrameworkEvent OnAnimationInterupted = new(); // the room is saved while it is on its way
    public FrameworkEvent OnRoomLoaded = new(); // the room is loaded while it is on its way

    private Transform _lift = null!;
    private Socket? _socket;
    private LumaretGlisk? _fairy; // in the socket
    private Vector2 _start;
    private float _seconds; // since it left its start; counted down on the way back
    private float _shareOfTime; // _seconds as a share of DurationTime
    private bool _isOnItsWay; // also while it is paused
    private bool _isInterrupted; // by a save

    protected override void Start()
    {
        _lift = targetGObject.OrNone() ?? Transform;
        _socket = _lift.GetComponent<Socket>();
        _start = PositionOf(Transform);
        bool isAtOtherEnd = Vector2.Distance(PositionOf(_lift), MoveToPosition) < SAME_PLACE;
        if (isAtOtherEnd)
        {
            _seconds = DurationTime;
            _shareOfTime = 1;
        }

        FindFairy();
        WhenReceived(_socket, _ => FindFairy());
        WhenRemoved(_socket, _ => _fairy = null);
        BeforeSave(Interrupt);
        AfterPause(() => _isInterrupted = false);
        WhenLoaded(() =>
        {
            if (_isOnItsWay) OnRoomLoaded.Invoke();
        });
    }

    /// <summary>Moves the lift to the other end.</summary>
    /// <param name="resumeA">
    /// True lets a lift go on that was paused on its way. False lets a lift set off that is at rest, unless it is there already.
    /// </param>
    public void PlayExecuteAnimation(bool resumeA) => Play(resumeA, isForward: true);

    /// <summary>Moves the lift back.</summary>
    /// <param name="resumeA">As in <see cref="PlayExecuteAnimation"/>.</param>
    public void PlayRevertAnimation(bool resumeA) => Play(resumeA, isForward: false);

    public void PauseAnimation()
    {
        CancelCalls(nameof(Animation));
        CancelCalls(nameof(TimerIncrementor));
        CancelCalls(nameof(TimerDecrementor));
    }

    /// <summary>Counts the time on the way there. It is called in every frame.</summary>
    public void TimerIncrementor()
    {
        if (_seconds < DurationTime) AddTime(Time.Delta);
        else Arrive(DurationTime, OnAnimationExecuteEnd);
    }

    /// <summary>Counts the time down on the way back. It is called in every frame.</summary>
    public void TimerDecrementor()
    {
        if (_seconds > 0) AddTime(-Time.Delta);
        else Arrive(0, OnAnimationRevertEnd);
    }

    /// <summary>Moves the lift to where it belongs at this time. It is called in every frame, after the time was counted.</summary>
    public void Animation()
    {
        float x = Maths.Lerp(_start.X, MoveToPosition.X, Maths.Clamp01(AnimationCurve_X.Evaluate(_shareOfTime)));
        float y = Maths.Lerp(_start.Y, MoveToPosition.Y, Maths.Clamp01(AnimationCurve_y.Evaluate(_shareOfTime)));
        MoveTo(new Vector2(x, y));
    }

    private void Play(bool resumes, bool isForward)
    {
        if (resumes != _isOnItsWay) return;
        if (!resumes)
        {
            bool isThere = _seconds == (isForward ? DurationTime : 0);
            if (isThere) return;
            SetOff(isForward ? OnAnimationExecuteStart : OnAnimationRevertStart);
        }

        PauseAnimation(); // it may still be moving, even in the other direction
        CallRepeatedly(isForward ? nameof(TimerIncrementor) : nameof(TimerDecrementor), first: 0, interval: 0);
        CallRepeatedly(nameof(Animation), first: 0, interval: 0);
    }

    private void SetOff(FrameworkEvent started)
    {
        _fairy.OrNone()?.ChangeToStand();
        _isOnItsWay = true;
        _socket.OrNone()?.DisableAllElements();
        started.Invoke();
    }

    private void AddTime(float seconds)
    {
        _seconds += seconds;
        _shareOfTime = _seconds / DurationTime;
    }

    private void Arrive(float seconds, FrameworkEvent arrived)
    {
        arrived.Invoke();
        _seconds = seconds;
        PauseAnimation();
        _isOnItsWay = false;
        LetPassengersSit();
    }

    private void LetPassengersSit()
    {
        _socket.OrNone()?.EnableAllElements();
        _fairy.OrNone()?.ChangeToSit();
    }

    /// <summary>
    /// Puts a lift that is on its way back to its start, so that nobody is saved in mid-air. If the game is only paused, the lift then goes
    /// on from where it was.
    /// </summary>
    private void Interrupt()
    {
        if (!_isOnItsWay || _isInterrupted) return;
        _isInterrupted = true;
        MoveTo(_start);
        LetPassengersSit();
        OnAnimationInterupted.Invoke();
    }

    private void FindFairy() => _fairy = _socket.OrNone()?.Elements.FirstOrDefault().OrNone()?.GetComponent<LumaretGlisk>();

    private Vector2 PositionOf(Transform thing) => TransformSpace == SpacePosition.Global ? thing.PositionXY : thing.LocalXY;

    private void MoveTo(Vector2 position)
    {
        if (TransformSpace == SpacePosition.Global) _lift.Position = position.WithZ(0);
        else _lift.LocalPosition = position.WithZ(0);
    }
}
