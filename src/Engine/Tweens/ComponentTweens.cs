using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>Tweens of colours, sizes, volumes and rectangles. Each belongs to the very component that it changes.</summary>
public static class ComponentTweens
{
    public static Tween TweenColor(this ITinted target, Color to, float seconds, float delay = 0f) =>
        Tint.Tween(target, Pack(to), seconds, delay);

    /// <summary>Changes alpha alone, whatever else happens to the colour meanwhile.</summary>
    public static Tween TweenAlpha(this ITinted target, float to, float seconds, float delay = 0f) =>
        TintAlpha.Tween(target, Pack(to), seconds, delay);

    /// <summary>Changes the size at which a sliced or tiled sprite is drawn.</summary>
    public static Tween TweenSize(this SpriteRenderer target, Vector2 to, float seconds, float delay = 0f) =>
        DrawnSize.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenVolume(this AudioSource target, float to, float seconds, float delay = 0f) =>
        Volume.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenAnchoredPosition(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        AnchoredPosition.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenAnchoredY(this RectTransform target, float to, float seconds, float delay = 0f) =>
        AnchoredY.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenAnchorMin(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        AnchorMin.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenAnchorMax(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        AnchorMax.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenPivot(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        Pivot.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenSizeDelta(this RectTransform target, Vector2 to, float seconds, float delay = 0f) =>
        SizeDelta.Tween(target, Pack(to), seconds, delay);
}
