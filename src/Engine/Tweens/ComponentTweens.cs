using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>Tweens of colours, sizes, volumes and rectangles. Each belongs to its component, not to the transform.</summary>
public static class ComponentTweens
{
    public static Tween TweenColor(this ITinted target, Color to, float seconds, float delay = 0f) =>
        Tint.Tween(target, Pack(to), seconds, delay);

    /// <summary>Changes alpha alone, whatever else happens to the colour meanwhile.</summary>
    public static Tween TweenAlpha(this ITinted target, float to, float seconds, float delay = 0f) =>
        TintAlpha.Tween(target, Pack(to), seconds, delay);
}
