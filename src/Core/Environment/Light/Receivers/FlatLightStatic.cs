namespace Framework.Core;

/// <summary>
/// Recolours sprites, whether they are lit or not. The colour of a lit sprite changes with the light. So whoever sets it directly loses the
/// new colour at the next change of light, and whoever reads it gets the darkness too. These methods deal with the colour by day instead.
/// </summary>
public static class FlatLightStatic
{
    private static readonly List<FlatLightUpdateSubscriber> _subscribers = []; // one for each colour tween that is running

    /// <summary>Finds what lights a sprite, even if that is switched off just now. Returns null for a sprite that isn't lit.</summary>
    public static FlatLightReceiver? GetLightReceiver(this SpriteRenderer sprite)
    {
        for (Transform? above = sprite.Transform; above != null; above = above.Parent)
        {
            if (above.GetComponent<FlatLightReceiver>() is { } receiver && receiver.IsControllingRenderer(sprite))
                return receiver;
        }
        return null;
    }

    /// <summary>Returns the colour that a sprite has by day.</summary>
    public static Color GetUnlitColor(this SpriteRenderer sprite) =>
        sprite.GetLightReceiver()?.GetOriginalColor(sprite) ?? sprite.Color;

    /// <summary>Changes the colour that a sprite has by day.</summary>
    public static void SetUnlitColor(this SpriteRenderer sprite, Color color)
    {
        if (sprite.GetLightReceiver() is { } receiver) receiver.SetOriginalColor(sprite, color);
        else sprite.Color = color;
    }

    /// <summary>Changes the colour that a lit sprite has by day. A sprite that isn't lit stays as it is.</summary>
    /// <returns>The sprite, or null if it isn't lit.</returns>
    public static SpriteRenderer? FlatLightSpriteRendererSetColor(this SpriteRenderer? sprite, Color color)
    {
        if (sprite == null || FlatLightBase.GetReceiver(sprite.Transform) is not { } found) return null;
        if (found is not FlatLightReceiver receiver) return sprite;
        if (receiver.inited) receiver.SetOriginalColor(sprite, color);
        else sprite.Color = color; // the receiver will take it from there
        return sprite;
    }

    /// <summary>Changes how opaque a lit sprite is. A sprite that isn't lit stays as it is.</summary>
    /// <returns>The sprite, or null if it isn't lit.</returns>
    public static SpriteRenderer? FlatLightSpriteRendererSetAlpha(this SpriteRenderer? sprite, float alpha) =>
        sprite == null ? null : sprite.FlatLightSpriteRendererSetColor(sprite.GetUnlitColor().WithAlpha(alpha));

    /// <summary>
    /// Makes a tween of a renderer's colour change the colour by day, and not the one that the renderer shows in the present light. It does
    /// nothing if the renderer isn't lit.
    /// </summary>
    /// <returns>The tween.</returns>
    /// <example><c>sprite.TweenAlpha(0, 1).FlatLightTweenUpdate(sprite);</c></example>
    public static Tween FlatLightTweenUpdate(this Tween tweener, Component? component)
    {
        if (FlatLightUpdateSubscriber.TryCreate(tweener, component) is not { } subscriber) return tweener;
        _subscribers.Add(subscriber);
        subscriber.onShouldBeDestroyed += FlatLightTweenDestroy;
        return tweener;
    }

    public static void FlatLightTweenDestroy(FlatLightUpdateSubscriber subscriber) => _subscribers.Remove(subscriber);

    [WhenGameEnds]
    private static void Reset() => _subscribers.Clear();
}
