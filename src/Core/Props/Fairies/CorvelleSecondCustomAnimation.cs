using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What the positions of a movement are measured from. The numbers are saved.</summary>
public enum SpacePosition { Local = 0, Global = 1 }

/// <summary>
/// Carries something with a socket from this object's place to another and back, along two curves. A fairy in it stands on the
/// way, and sits before and after; nobody can be taken out meanwhile.
/// </summary>
[Saved]
public sealed class CorvelleSecondCustomAnimation : Prop
{
    private const float THERE = 0.01f; // units

    public Transform? targetGObject; // not this object, which marks where it starts
    public AnimationCurve AnimationCurve_X = AnimationCurve.Linear();
    public AnimationCurve AnimationCurve_y = AnimationCurve.Linear();
    public float DurationTime = 1; // seconds
    public SpacePosition TransformSpace;
    public Vector2 MoveToPosition;
    public FrameworkEvent OnAnimationExecuteStart = new();
    public FrameworkEvent OnAnimationExecuteEnd = new();
    public FrameworkEvent OnAnimationRevertStart = new();
    public FrameworkEvent OnAnimationRevertEnd = new();
    public FrameworkEvent OnAnimationInterupted = new();
    public FrameworkEvent OnRoomLoaded = new();

    private Transform _target = null!;
    private Socket? _socket;
    private LumaretGlisk? _fairy;
    private Vector2 initialPosition;
    private float curentTime;
    private float normalizedTime;
    private bool isAnimationEnded = true;
    private bool _isInterrupted; // by a save

    protected override void Start()
    {
        _target = targetGObject.OrNone() ?? Transform;
        _socket = _target.GetComponent<Socket>();
        initialPosition = PositionOf(Transform);
        if (Vector2.Distance(PositionOf(_target), MoveToPosition) < THERE)
        {
            curentTime = DurationTime;
            normalizedTime = 1;
        }

        FindFairy();
        WhenReceived(_socket, _ => FindFairy());
        WhenRemoved(_socket, _ => _fairy = null);
        BeforeSave(RoomManager_OnRoomBeforeSave);
        AfterPause(() => _isInterrupted = false);
        WhenLoaded(RoomManager_OnRoomLoaded);
    }

    /// <param name="resumeA">Goes on where it was paused; otherwise it sets off, if it is at rest and not there yet.</param>
    public void PlayExecuteAnimation(bool resumeA) => Play(resumeA, forward: true);

    /// <inheritdoc cref="PlayExecuteAnimation"/>
    public void PlayRevertAnimation(bool resumeA) => Play(resumeA, forward: false);

    public void PauseAnimation()
    {
        CancelCalls(nameof(Animation));
        CancelCalls(nameof(TimerIncrementor));
        CancelCalls(nameof(TimerDecrementor));
    }

    public void TimerIncrementor()
    {
        if (curentTime < DurationTime) Pass(Time.Delta);
        else End(DurationTime, OnAnimationExecuteEnd);
    }

    public void TimerDecrementor()
    {
        if (curentTime > 0) Pass(-Time.Delta);
        else End(0, OnAnimationRevertEnd);
    }

    public void Animation()
    {
        float x = Maths.Lerp(initialPosition.X, MoveToPosition.X, Maths.Clamp01(AnimationCurve_X.Evaluate(normalizedTime)));
        float y = Maths.Lerp(initialPosition.Y, MoveToPosition.Y, Maths.Clamp01(AnimationCurve_y.Evaluate(normalizedTime)));
        MoveTo(new(x, y));
    }

    private void Play(bool resumeA, bool forward)
    {
        if (resumeA == isAnimationEnded) return;
        if (!resumeA)
        {
            if (curentTime == (forward ? DurationTime : 0)) return;
            _fairy.OrNone()?.ChangeToStand();
            isAnimationEnded = false;
            _socket.OrNone()?.DisableAllElements();
            (forward ? OnAnimationExecuteStart : OnAnimationRevertStart).Invoke();
        }
        TimerStarter(forward);
    }

    private void TimerStarter(bool forward)
    {
        PauseAnimation(); // it may still be on its way, even the other way
        CallRepeatedly(forward ? nameof(TimerIncrementor) : nameof(TimerDecrementor), 0, 0);
        CallRepeatedly(nameof(Animation), 0, 0);
    }

    private void Pass(float seconds)
    {
        curentTime += seconds;
        normalizedTime = curentTime / DurationTime;
    }

    private void End(float time, FrameworkEvent ended)
    {
        ended.Invoke();
        curentTime = time;
        PauseAnimation();
        isAnimationEnded = true;
        Rest();
    }

    private void Rest()
    {
        _socket.OrNone()?.EnableAllElements();
        _fairy.OrNone()?.ChangeToSit();
    }

    // Nobody is saved in mid-air. After a pause it goes on from where it was.
    private void RoomManager_OnRoomBeforeSave()
    {
        if (isAnimationEnded || _isInterrupted) return;
        _isInterrupted = true;
        MoveTo(initialPosition);
        Rest();
        OnAnimationInterupted.Invoke();
    }

    private void RoomManager_OnRoomLoaded()
    {
        if (!isAnimationEnded) OnRoomLoaded.Invoke();
    }

    private void FindFairy() => _fairy = _socket.OrNone()?.Elements.FirstOrDefault().OrNone()?.GetComponent<LumaretGlisk>();

    private Vector2 PositionOf(Transform thing) => TransformSpace == SpacePosition.Global ? thing.PositionXY : thing.LocalXY;

    private void MoveTo(Vector2 position)
    {
        if (TransformSpace == SpacePosition.Global) _target.Position = position.WithZ(0);
        else _target.LocalPosition = position.WithZ(0);
    }
}
