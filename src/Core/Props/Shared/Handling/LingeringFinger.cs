namespace Framework.Extensions;

/// <summary>A finger that lingers where it came down counts as a tap, as small ones do; one that slides the room does not.</summary>
[Saved]
public class LingeringFinger : Prop
{
    private const float STAYED_WITHIN = 0.3f; // units on the screen

    private Clickable _touch = null!;
    private Vector2 _cameDownAt;
    private float _cameDownWhen;

    protected override void Start()
    {
        _touch = GetComponent<Clickable>()!;
        WhenPressed(_touch, finger => (_cameDownAt, _cameDownWhen) = (OnScreen(finger), Time.Now));
        WhenReleased(_touch, finger =>
        {
            bool isTapAnyway = Time.Now - _cameDownWhen < Clickable.TAP_BIAS;
            if (!isTapAnyway && Vector2.Distance(OnScreen(finger), _cameDownAt) < STAYED_WITHIN) _touch.pointerTap.Invoke();
        });
    }

    // The room slides along with a finger, which so stays over the same point of it.
    private static Vector2 OnScreen(Vector2 point) => Camera.Main is { } camera ? point - camera.Transform.PositionXY : point;
}
