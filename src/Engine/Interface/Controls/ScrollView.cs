namespace Engine;

/// <summary>What a scroll view does at the ends of its content.</summary>
public enum ScrollLimit { Elastic, Clamped, None }

/// <summary>
/// Content that a finger pushes to and fro behind a viewport, and that glides on when let go.
/// A <see cref="RectMask"/> on the viewport hides what sticks out.
/// </summary>
[Requires(typeof(RectTransform))]
public class ScrollView : Behaviour, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    // Canvas units.
    private const float RESTING_SPEED = 1;
    private const float RESTING_DISTANCE = 0.1f;
    private const float SPEED_MEMORY = 0.06f; // seconds over which the finger's speed is averaged
    private const float PULL_RESISTANCE = 0.55f;

    public RectTransform? Content;
    public bool ScrollsHorizontally = true;
    public bool ScrollsVertically = true;
    public ScrollLimit Limit;
    public bool HasInertia = true;

    /// <summary>The share of its speed that gliding content still has after a second.</summary>
    public float DecelerationRate = 0.135f;

    /// <summary>Seconds in which content pulled past its end springs about two thirds of the way back.</summary>
    public float Elasticity = 0.1f;

    [Saved] private RectTransform? _viewport;

    private PointerEvent? _finger;
    private Vector2 _fingerStart;
    private Vector2 _contentStart;
    private Vector2 _lastPosition;

    /// <summary>The window on the content; unless set, the scroll view's own rectangle.</summary>
    public RectTransform Viewport
    {
        get => _viewport.OrNone() ?? (RectTransform)Transform;
        set => _viewport = value;
    }

    // Asked of the finger itself: a child that hands its drags on may be destroyed before the end of one.
    public bool IsDragging => _finger is { IsDown: true };

    /// <summary>The content's speed, in its parent's units a second.</summary>
    public Vector2 Velocity { get; set; }

    private Vector2 Freedom => new(ScrollsHorizontally ? 1 : 0, ScrollsVertically ? 1 : 0);

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsActiveAndEnabled || Content == null || !TryLocate(pointer.Position - pointer.Delta, out Vector2 start)) return;
        _finger = pointer;
        _fingerStart = start;
        _contentStart = _lastPosition = Content.AnchoredPosition;
        Velocity = Vector2.Zero;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != _finger || Content == null || !TryLocate(pointer.Position, out Vector2 finger)) return;
        Vector2 wanted = _contentStart + (finger - _fingerStart) * Freedom;
        Vector2 overshoot = Overshoot(Content, wanted);
        Content.AnchoredPosition = wanted - overshoot + (Limit == ScrollLimit.Elastic ? Resisted(overshoot) : Vector2.Zero);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (pointer == _finger) _finger = null;
    }

    /// <summary>A finger that comes down on gliding content stops it.</summary>
    internal static void StopGliding(Graphic pressed)
    {
        if (pressed.GetComponentAbove<ScrollView>() is { } view) view.Velocity = Vector2.Zero;
    }

    protected override void WhenDisabled()
    {
        _finger = null;
        Velocity = Vector2.Zero;
    }

    protected override void LateUpdate(float seconds)
    {
        if (Content == null) return;
        if (IsDragging) MeasureSpeed(Content.AnchoredPosition, Time.UnscaledDelta);
        else Glide(Content, Time.UnscaledDelta);
    }

    private void MeasureSpeed(Vector2 position, float seconds)
    {
        Velocity = Vector2.Lerp((position - _lastPosition) / seconds, Velocity, MathF.Exp(-seconds / SPEED_MEMORY));
        _lastPosition = position;
    }

    private void Glide(RectTransform content, float seconds)
    {
        Velocity = HasInertia && Velocity.Length() > RESTING_SPEED
            ? Velocity * Freedom * MathF.Pow(DecelerationRate, seconds)
            : Vector2.Zero;

        Vector2 position = content.AnchoredPosition + Velocity * seconds;
        Vector2 overshoot = Overshoot(content, position);
        var springs = Limit == ScrollLimit.Elastic && overshoot.Length() > RESTING_DISTANCE;
        var kept = springs ? MathF.Exp(-seconds / Elasticity) : 0;
        Velocity *= new Vector2(overshoot.X == 0 ? 1 : kept * kept, overshoot.Y == 0 ? 1 : kept * kept);
        content.AnchoredPosition = position - overshoot * (1 - kept);
    }

    /// <summary>How far past its ends the content would be there. Content that is too small rests by its pivot.</summary>
    private Vector2 Overshoot(RectTransform content, Vector2 position)
    {
        if (Limit == ScrollLimit.None || content.Parent is not { } parent) return Vector2.Zero;
        Rect view = Viewport.RectIn(parent);
        Rect filled = content.RectIn(parent);
        var lacking = Vector2.Max(view.Size - filled.Size, Vector2.Zero);
        Vector2 shift = position - content.AnchoredPosition;
        Vector2 gapBefore = filled.Min + shift - lacking * content.Pivot - view.Min;
        Vector2 gapAfter = view.Max - (filled.Max + shift + lacking * (Vector2.One - content.Pivot));
        Vector2 overshoot = (Vector2.Max(gapBefore, Vector2.Zero) - Vector2.Max(gapAfter, Vector2.Zero)) * Freedom;
        return overshoot.Length() < 0.01f ? Vector2.Zero : overshoot; // rounding must not keep resting content astir
    }

    /// <summary>The further content is pulled past its end, the less it follows.</summary>
    private Vector2 Resisted(Vector2 overshoot)
    {
        Vector2 pull = overshoot * PULL_RESISTANCE;
        return pull / (Vector2.One + Vector2.Abs(pull) / Vector2.Max(Viewport.Size, Vector2.One));
    }

    private bool TryLocate(Vector2 screenPosition, out Vector2 local) =>
        UserInterface.TryScreenToLocal(Content!.Parent ?? Viewport, screenPosition, out local);
}
