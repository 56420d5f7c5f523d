namespace Framework.Core;

/// <summary>
/// A round button with an arrow, which leads to another room or game. This animates the button: it pops up, nudges to and fro while it
/// waits, and bounces when it is touched. The first child of the button's object is the circle, and the circle's first child is the arrow.
/// </summary>
public abstract class NavigatorBase : Behaviour
{
    private const float IDLE_SHIFT = 0.15f; // units by which the waiting button moves to the left
    private const float BOUNCE_GROWTH = 0.15f; // the part of its size by which the button grows as it bounces
    private const float IDLE_SECONDS = 2; // for each nudge
    private const float POP_UP_SECONDS = 1;
    private const float BOUNCE_SECONDS = 1;

    private static readonly Vector3 _arrowStretch = new(0.2f, -0.1f, 0); // the waiting arrow gets longer and thinner by these parts

    public bool doIdleTween = true;
    public AnimationCurve? idleCurve;

    protected ManagerRunner? managerRunner;

    private Tween? _scaleTweener; // of the last time that the button popped up or bounced
    private Transform? _circleTransform;
    private Transform? _arrowTransform;

    internal Vector2 ArrowPosition => (_arrowTransform.OrNone() ?? Transform).PositionXY;

    protected override void WhenCreated()
    {
        managerRunner = ManagerRunner.FindManagerRunner();
        if (managerRunner == null)
        {
            Debug.LogError($"{GetType().FullName} could not find manager runner on {Name}. Find a framework dev!", this);
            return;
        }

        Transform.LocalScale = Vector3.One;
        _circleTransform = Transform.Children.FirstOrDefault();
        _arrowTransform = _circleTransform?.Children.FirstOrDefault();

        // The room may have been saved in the middle of a nudge. If the next one began there, the circle would move on at each visit.
        if (doIdleTween) _circleTransform?.LocalX = 0;
    }

    protected override void WhenEnabled()
    {
        if (_circleTransform == null) return;
        _scaleTweener?.Kill();
        _circleTransform.LocalScale = Vector3.Zero;
        _scaleTweener = _circleTransform.TweenScale(1, POP_UP_SECONDS).Eased(Ease.OutElastic).WhenComplete(BeginIdleLoop);
    }

    protected override void WhenDisabled()
    {
        KillTweens();
        _arrowTransform.OrNone()?.LocalScale = Vector3.One;
    }

    /// <summary>Goes to where the button leads.</summary>
    public abstract void Navigate();

    /// <summary>Stops all movements of the button.</summary>
    public void KillTweens()
    {
        _arrowTransform.KillTweens();
        _circleTransform.KillTweens();
    }

    /// <summary>Lets the button nudge to and fro, and its arrow stretch, until <see cref="KillTweens"/> is called.</summary>
    public void BeginIdleLoop()
    {
        if (!doIdleTween) return;
        KillTweens();
        if (_circleTransform == null) return;
        _circleTransform.LocalX = 0;
        _circleTransform.LocalScale = Vector3.One;
        _circleTransform.TweenLocalX(-IDLE_SHIFT, IDLE_SECONDS).Looping().Eased(idleCurve);

        if (_arrowTransform == null) return;
        _arrowTransform.LocalScale = Vector3.One;
        _arrowTransform.PunchScale(_arrowStretch, IDLE_SECONDS, vibrato: 1, elasticity: 1).Looping();
    }

    /// <summary>Lets the button bounce once. Call <see cref="KillTweens"/> before, so that it doesn't nudge meanwhile.</summary>
    public void DOPunchScale()
    {
        if (_circleTransform == null) return;
        _circleTransform.LocalScale = Vector3.One; // the bounce ends with the size at which it begins
        var bounce = new Vector3(BOUNCE_GROWTH, BOUNCE_GROWTH, 0);
        _scaleTweener = _circleTransform.PunchScale(bounce, BOUNCE_SECONDS, vibrato: 4, elasticity: 1);
    }
}
