namespace Framework.Custom;

/// <summary>A spotlight with several buttons. It turns towards the button that was tapped last.</summary>
[Saved]
public class LookClickRotation : Behaviour
{
    public Transform? target; // what turns; by default, the object of this component
    public Clickable[] clickables = []; // the buttons
    public float rotationTime = 1; // seconds
    public bool deactivateClickables; // whether the buttons take no taps while the spotlight turns
    public bool constantStartAngle = true; // if this is on, the spotlight begins at startAngle, and otherwise as it is turned already
    public float startAngle = 30; // degrees; 0 is up, and 90 is to the left
    public FrameworkEvent onRotationStart = new();
    public FrameworkEvent onRotationStop = new();

    private Vector3 _startAngles; // the angles in the world at which the spotlight begins
    private Clickable? _lastTapped;

    private Transform Target => target.OrNone() ?? Transform;

    protected override void Start()
    {
        target = Target;
        InitialRotationSetup();
        ResetRotation();
        EnableClicks(); // the room may have been saved while the spotlight turned
        Subscribe();
    }

    protected override void WhenDestroyed() => Unsubscribe();

    /// <summary>Begins to listen for taps on the buttons.</summary>
    public void Subscribe()
    {
        foreach (Clickable button in clickables) button?.onPointerTap += Clickable_OnPointerTap;
    }

    /// <summary>Listens for taps on the buttons no longer.</summary>
    public void Unsubscribe()
    {
        foreach (Clickable button in clickables) button?.onPointerTap -= Clickable_OnPointerTap;
    }

    public void EnableClicks() => SetTappable(true);

    public void DisableClicks() => SetTappable(false);

    /// <summary>Chooses the angle at which the spotlight begins. <see cref="ResetRotation"/> then turns it there.</summary>
    public void InitialRotationSetup() =>
        _startAngles = constantStartAngle ? new Vector3(0, 0, startAngle) : Target.EulerAngles;

    /// <summary>Turns the spotlight back to the angle at which it began.</summary>
    public void ResetRotation() => Target.TweenRotation(_startAngles, rotationTime);

    /// <summary>Turns the spotlight until its upper end points in a direction.</summary>
    /// <param name="direction">In the world. Its length doesn't matter.</param>
    public void Rotate(Vector3 direction)
    {
        if (deactivateClickables) DisableClicks();
        onRotationStart?.Invoke();
        float angle = MathF.Atan2(-direction.X, direction.Y) * Maths.DEGREES_PER_RADIAN; // as for startAngle
        Target.TweenRotation(new Vector3(0, 0, angle), rotationTime);
        CancelCalls(nameof(CallStopRotationEvent));
        CallLater(nameof(CallStopRotationEvent), rotationTime);
    }

    /// <summary>Returns the position of the button that was tapped last, or the world's origin if none was.</summary>
    public Vector3 GetClickablePosition() => _lastTapped.OrNone()?.Transform.Position ?? Vector3.Zero;

    /// <summary>Ends a turn. <see cref="Rotate"/> has this called when the spotlight has arrived.</summary>
    public void CallStopRotationEvent()
    {
        EnableClicks();
        onRotationStop?.Invoke();
    }

    private void SetTappable(bool isTappable)
    {
        foreach (Clickable button in clickables) button.OrNone()?.IsEnabled = isTappable;
    }

    private void Clickable_OnPointerTap(UpInputData inputData)
    {
        _lastTapped = inputData.target as Clickable;
        Rotate(GetClickablePosition() - Target.Position);
    }
}
