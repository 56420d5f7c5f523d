using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>
/// Starts tweens of colours, sizes, volumes and rectangles. Each runs from the present value to the given one, after a delay in seconds.
/// Its target is the component that it changes: call <see cref="Tweens.KillTweens"/> on that component, not on its object.
/// </summary>
public static class ComponentTweens
{
    // The properties to change, such as Tint, and ToVector4 come from AnimatedProperties.

    public static Tween TweenColor(this ITinted target, Color to, float seconds, float delay = 0f) =>
        Tint.StartTween(target, ToVector4(to), seconds, delay);

    /// <summary>Changes only alpha, so that another tween may change the colour at the same time.</summary>
    public static Tween TweenAlpha(this ITinted target, float to, float seconds, float delay = 0f) =>
        TintAlpha.StartTween(target, ToVector4(to), seconds, delay);

    /// <summary>Changes the size at which a sliced or tiled sprite is drawn.</summary>
    public static Tween TweenSize(this SpriteRenderer target, Vector2 to, float seconds, float delay = 0f) =>
        DrawnSize.StartTween(target, ToVector4(to), seconds, delay);

    /// <param name="to">0 (silent) to 1.</param>
    public static Tween TweenVolume(this AudioSource target, float to, float seconds, float delay = 0f) =>
        Volume.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenAnchoredPosition(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        AnchoredPosition.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenAnchoredY(this RectTransform target, float to, float seconds, float delay = 0f) =>
        AnchoredY.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenAnchorMin(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        AnchorMin.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenAnchorMax(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        AnchorMax.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenPivot(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        Pivot.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenSizeDelta(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        SizeDelta.StartTween(target, ToVector4(to), seconds, delay);
}
