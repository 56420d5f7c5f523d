namespace Engine;

/// <summary>What a scroll view does when its content is pushed past its ends.</summary>
public enum ScrollLimit
{
    /// <summary>The content follows the finger a little way, and springs back when it is let go.</summary>
    Elastic,

    /// <summary>The content stops at its ends.</summary>
    Clamped,

    /// <summary>The content can be moved anywhere.</summary>
    None,
}

/// <summary>
/// Lets a finger push content to and fro behind a window, the viewport. When the finger lets go, the content glides on. To hide what
/// sticks out of the viewport, put a <see cref="RectMask"/> on it.
/// </summary>
[Requires(typeof(RectTransform))]
public class ScrollView : Behaviour, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const float RESTING_SPEED = 1; // units a second: slower content stops
    private const float RESTING_DISTANCE = 0.1f; // units: content that is closer to its end springs no further but is put there
    private const float ROUNDING_ERROR = 0.01f; // units
    private const float SPEED_MEMORY = 0.06f; // seconds over which the speed of the finger is averaged
    private const float PULL_FOLLOWING = 0.55f; // the share of a short pull past its end by which the content follows

    public RectTransform? Content;
    public bool ScrollsHorizontally = true;
    public bool ScrollsVertically = true;
    public ScrollLimit Limit;

    /// <summary>Whether content glides on when it is let go.</summary>
    public bool HasInertia = true;

    /// <summary>The share of its speed that gliding content still has after one second.</summary>
    public float DecelerationRate = 0.135f;

    /// <summary>The seconds in which content that was pulled past its end springs about two thirds of the way back.</summary>
    public float Elasticity = 0.1f;

    [Saved] private RectTransform? _viewport;

    private PointerEvent? _finger; // the one that drags the content
    private Vector2 _fingerStart; // where it was at the beginning, in the space of the content's parent
    private Vector2 _contentStart; // the content's anchored position at that moment
    private Vector2 _lastPosition; // the content's anchored position in the last frame, for measuring its speed

    /// <summary>The window through which the content is seen. If none is set, it is the scroll view's own rectangle.</summary>
    public RectTransform Viewport
    {
        get => _viewport.OrNone() ?? (RectTransform)Transform;
        set => _viewport = value;
    }

    /// <summary>
    /// Whether a finger drags the content. This doesn't rely on <see cref="OnEndDrag"/>, because a child that passes its drags on to this
    /// view may be destroyed in the middle of one.
    /// </summary>
    public bool IsDragging => _finger is { IsDown: true };

    /// <summary>The speed of the content, in units of its parent a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>1 for each axis along which the content can be moved, and 0 for the other.</summary>
    private Vector2 FreeAxes => new(ScrollsHorizontally ? 1 : 0, ScrollsVertically ? 1 : 0);

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsActiveAndEnabled || Content == null || !TryGetPositionInParent(pointer.Position - pointer.Delta, out Vector2 start)) return;
        _finger = pointer;
        _fingerStart = start;
        _contentStart = Content.AnchoredPosition;
        _lastPosition = Content.AnchoredPosition;
        Velocity = Vector2.Zero;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != _finger || Content == null || !TryGetPositionInParent(pointer.Position, out Vector2 finger)) return;
        Vector2 wanted = _contentStart + (finger - _fingerStart) * FreeAxes;
        Vector2 overshoot = OvershootAt(wanted, Content);
        Vector2 allowedOvershoot = Limit == ScrollLimit.Elastic ? Resist(overshoot) : Vector2.Zero;
        Content.AnchoredPosition = wanted - overshoot + allowedOvershoot;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (pointer == _finger) _finger = null;
    }

    /// <summary>Stops the content on which a finger has come down.</summary>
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

        // Content also moves while the game's time stands still. So this goes by real time, and not by the seconds of the game.
        if (IsDragging) MeasureSpeed(Content.AnchoredPosition, Time.UnscaledDelta);
        else Glide(Content, Time.UnscaledDelta);
    }

    private void MeasureSpeed(Vector2 position, float seconds)
    {
        Vector2 newVelocity = (position - _lastPosition) / seconds;
        Velocity = Vector2.Lerp(newVelocity, Velocity, MathF.Exp(-seconds / SPEED_MEMORY));
        _lastPosition = position;
    }

    /// <summary>Moves content that no finger drags, and lets it spring back from past its ends.</summary>
    private void Glide(RectTransform content, float seconds)
    {
        bool glides = HasInertia && Velocity.Length() > RESTING_SPEED;
        Velocity = glides ? Velocity * FreeAxes * MathF.Pow(DecelerationRate, seconds) : Vector2.Zero;

        Vector2 position = content.AnchoredPosition + Velocity * seconds;
        content.AnchoredPosition = position - SpringBack(OvershootAt(position, content), seconds);
    }

    /// <summary>Slows down content that is past its ends.</summary>
    /// <returns>How far the content springs back in this frame.</returns>
    private Vector2 SpringBack(Vector2 overshoot, float seconds)
    {
        bool springs = Limit == ScrollLimit.Elastic && overshoot.Length() > RESTING_DISTANCE;
        float remainingShare = springs ? MathF.Exp(-seconds / Elasticity) : 0; // of the overshoot
        float brake = remainingShare * remainingShare; // the speed fades twice as fast as the overshoot
        Velocity *= new Vector2(overshoot.X == 0 ? 1 : brake, overshoot.Y == 0 ? 1 : brake);
        return overshoot * (1 - remainingShare);
    }

    /// <summary>
    /// Returns how far the content would be past its ends at an anchored position: above 0 if it is too far to the right or the top, and
    /// below 0 if it is too far to the left or the bottom. 0 means that it fills the viewport.
    /// </summary>
    private Vector2 OvershootAt(Vector2 position, RectTransform content)
    {
        if (Limit == ScrollLimit.None || content.Parent is not { } parent) return Vector2.Zero;
        Rect view = Viewport.RectIn(parent);
        Rect filled = content.RectIn(parent);
        Vector2 shift = position - content.AnchoredPosition;

        // Content that is smaller than the viewport counts as if it filled it. Its pivot decides on which side the free space is.
        Vector2 freeSpace = Vector2.Max(view.Size - filled.Size, Vector2.Zero);
        Vector2 min = filled.Min + shift - freeSpace * content.Pivot;
        Vector2 max = filled.Max + shift + freeSpace * (Vector2.One - content.Pivot);

        Vector2 gapBefore = Vector2.Max(min - view.Min, Vector2.Zero); // at the left and the bottom of the viewport
        Vector2 gapAfter = Vector2.Max(view.Max - max, Vector2.Zero); // at the right and the top
        Vector2 overshoot = (gapBefore - gapAfter) * FreeAxes;
        return overshoot.Length() < ROUNDING_ERROR ? Vector2.Zero : overshoot; // rounding errors would keep the content moving for ever
    }

    /// <summary>Returns how far past its end the content follows a pull. The further it is pulled, the less it follows.</summary>
    private Vector2 Resist(Vector2 overshoot)
    {
        Vector2 pull = overshoot * PULL_FOLLOWING;
        return pull / (Vector2.One + Vector2.Abs(pull) / Vector2.Max(Viewport.Size, Vector2.One));
    }

    /// <summary>Converts a position on the screen to the space of the content's parent, in which the content moves.</summary>
    private bool TryGetPositionInParent(Vector2 screenPosition, out Vector2 local) =>
        UserInterface.TryScreenToLocal(Content!.Parent ?? Viewport, screenPosition, out local);
}
