namespace Framework.Custom;

/// <summary>A spotlight that turns its top to whichever of its buttons was tapped.</summary>
[Saved]
public class LookClickRotation : Behaviour
{
    public Transform? target; // by default its own
    public Clickable[] clickables = [];
    public float rotationTime = 1;
    public bool deactivateClickables; // while it turns
    public bool constantStartAngle = true;
    public float startAngle = 30;
    public FrameworkEvent onRotationStart = new();
    public FrameworkEvent onRotationStop = new();

    private Vector3 initialRotation;

    private Transform Turned => target = target.OrNone() ?? Transform;

    protected override void Start()
    {
        InitialRotationSetup();
        ResetRotation();
        EnableClicks();
        Subscribe();
    }

    protected override void WhenDestroyed() => Unsubscribe();

    public void Subscribe() => Array.ForEach(clickables, button => button?.onPointerTap += Clickable_OnPointerTap);

    public void Unsubscribe() => Array.ForEach(clickables, button => button?.onPointerTap -= Clickable_OnPointerTap);

    public void EnableClicks() => Array.ForEach(clickables, button => button.OrNone()?.IsEnabled = true);

    public void DisableClicks() => Array.ForEach(clickables, button => button.OrNone()?.IsEnabled = false);

    public void InitialRotationSetup() =>
        initialRotation = constantStartAngle ? new Vector3(0, 0, startAngle) : Turned.EulerAngles;

    public void ResetRotation() => Turned.TweenRotation(initialRotation, rotationTime);

    public void Rotate(Vector3 direction)
    {
        if (deactivateClickables) DisableClicks();
        onRotationStart?.Invoke();
        Turned.TweenRotation(new Vector3(0, 0, MathF.Atan2(-direction.X, direction.Y) * Maths.DEGREES_PER_RADIAN), rotationTime);
        CancelCalls(nameof(CallStopRotationEvent));
        CallLater(nameof(CallStopRotationEvent), rotationTime);
    }

    /// <summary>Where the button is that was just released, which is known by its cooling down.</summary>
    public Vector3 GetClickablePosition() =>
        Array.Find(clickables, button => button != null && button.IsCallPending(nameof(Clickable.EndInputCoolingDown)))
            ?.Transform.Position ?? Vector3.Zero;

    public void CallStopRotationEvent()
    {
        EnableClicks();
        onRotationStop?.Invoke();
    }

    private void Clickable_OnPointerTap(UpInputData inputData) =>
        Rotate((GetClickablePosition() - Turned.Position).XY().Normalized().WithZ(0));
}
