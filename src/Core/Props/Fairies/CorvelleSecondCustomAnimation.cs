using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What the positions of a movement are measured from. The numbers are saved.</summary>
public enum SpacePosition
{
    Local = 0, // from the parent
    Global = 1, // from the origin of the world
}

/// <summary>
/// A lift, such as a cup that hangs from a dandelion. It moves a socket from its start, which is this object's place, to the other end of
/// its way and back. Nobody can be taken out of the socket on the way. A fairy in it stands on the way, and sits before and after.
/// </summary>
[Saved]
public sealed class CorvelleSecondCustomAnimation : Prop
{
    private const float SAME_PLACE = 0.01f; // units: the lift is at the other end if it is nearer to that than this

    public Transform? targetGObject; // the lift, with its socket; by default, this object
    public AnimationCurve AnimationCurve_X = AnimationCurve.Linear(); // the share of the way to the side, by the share of the time
    public AnimationCurve AnimationCurve_y = AnimationCurve.Linear(); // the share of the way up, by the share of the time
    public float DurationTime = 1; // seconds in each direction
    public SpacePosition TransformSpace;
    public Vector2 MoveToPosition; // the other end of the way
    public FrameworkEvent OnAnimationExecuteStart = new(); // the lift leaves its start
    public FrameworkEvent OnAnimationExecuteEnd = new(); // the lift has arrived at the other end
    public FrameworkEvent OnAnimationRevertStart = new(); // the lift leaves the other end
    public FrameworkEvent OnAnimationRevertEnd = new(); // the lift is back at its start
    public FrameworkEvent OnAnimationInterupted = new(); // the room is saved while the lift is on its way
    public FrameworkEvent OnRoomLoaded = new(); // the room is loaded while the lift is on its way

    private Transform _lift = null!;
    private Socket? _socket;
    private LumaretGlisk? _fairy; // in the socket
    private Vector2 _start;
    private float _seconds; // from the start to where the lift is now: 0 at the start, and DurationTime at the other end
    private bool _isOnItsWay; // also while PauseAnimation has stopped the lift
    private bool _wasPutToStart; // by a save, until the pause of the game is over

    protected override void Start()
    {
        _lift = targetGObject.OrNone() ?? Transform;
        _socket = _lift.GetComponent<Socket>();
        _start = PositionOf(Transform);
        bool isAtOtherEnd = Vector2.Distance(PositionOf(_lift), MoveToPosition) < SAME_PLACE;
        if (isAtOtherEnd) _seconds = DurationTime;

        FindFairy();
        WhenReceived(_socket, _ => FindFairy());
        WhenRemoved(_socket, _ => _fairy = null);
        BeforeSave(PutToStart);
        AfterPause(() => _wasPutToStart = false);
        WhenLoaded(() =>
        {
            if (_isOnItsWay) OnRoomLoaded.Invoke();
        });
    }

    /// <summary>Moves the lift to the other end.</summary>
    /// <param name="resumeA">
    /// True lets a lift go on that was paused on its way. False lets a lift set off that is at rest, unless it is there already.
    /// </param>
    public void PlayExecuteAnimation(bool resumeA)
    {
        bool isAtOtherEnd = _seconds == DurationTime;
        if (resumeA) Resume(nameof(TimerIncrementor));
        else if (!isAtOtherEnd) SetOff(nameof(TimerIncrementor), OnAnimationExecuteStart);
    }

    /// <summary>Moves the lift back to its start.</summary>
    /// <param name="resumeA">As in <see cref="PlayExecuteAnimation"/>.</param>
    public void PlayRevertAnimation(bool resumeA)
    {
        bool isAtStart = _seconds == 0;
        if (resumeA) Resume(nameof(TimerDecrementor));
        else if (!isAtStart) SetOff(nameof(TimerDecrementor), OnAnimationRevertStart);
    }

    /// <summary>Stops the lift where it is.</summary>
    public void PauseAnimation()
    {
        CancelCalls(nameof(TimerIncrementor));
        CancelCalls(nameof(TimerDecrementor));
    }

    /// <summary>Moves the lift a little towards the other end. This is called in every frame on the way there.</summary>
    public void TimerIncrementor()
    {
        if (_seconds >= DurationTime)
        {
            Arrive(DurationTime, OnAnimationExecuteEnd);
            return;
        }
        _seconds += Time.Delta;
        Animation();
    }

    /// <summary>Moves the lift a little towards its start. This is called in every frame on the way back.</summary>
    public void TimerDecrementor()
    {
        if (_seconds <= 0)
        {
            Arrive(0, OnAnimationRevertEnd);
            return;
        }
        _seconds -= Time.Delta;
        Animation();
    }

    /// <summary>Puts the lift where it belongs at the present time of its way.</summary>
    public void Animation()
    {
        float shareOfTime = _seconds / DurationTime;
        float x = Maths.Lerp(_start.X, MoveToPosition.X, Maths.Clamp01(AnimationCurve_X.Evaluate(shareOfTime)));
        float y = Maths.Lerp(_start.Y, MoveToPosition.Y, Maths.Clamp01(AnimationCurve_y.Evaluate(shareOfTime)));
        MoveTo(new Vector2(x, y));
    }

    /// <param name="step">The method that moves the lift in each frame.</param>
    private void SetOff(string step, FrameworkEvent started)
    {
        if (_isOnItsWay) return;
        _fairy.OrNone()?.ChangeToStand();
        _isOnItsWay = true;
        _socket.OrNone()?.DisableAllElements();
        started.Invoke();
        Resume(step);
    }

    /// <param name="step">The method that moves the lift in each frame.</param>
    private void Resume(string step)
    {
        if (!_isOnItsWay) return;
        PauseAnimation(); // the lift may still be moving, even in the other direction
        CallRepeatedly(step, first: 0, interval: 0);
    }

    private void Arrive(float seconds, FrameworkEvent arrived)
    {
        arrived.Invoke(); // the lift is still on its way here, so that no listener can send it off again at once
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
    /// Puts a lift that is on its way to its start, so that nobody is saved in mid-air. The time of its way stays: if the game is only
    /// paused, the lift goes on from where it was.
    /// </summary>
    private void PutToStart()
    {
        if (!_isOnItsWay || _wasPutToStart) return;
        _wasPutToStart = true;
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
