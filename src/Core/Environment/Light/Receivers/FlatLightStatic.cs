namespace Framework.Core;

/// <summary>
/// Reads and changes the colour that a sprite has by day. The colour that a lit sprite shows depends on the light: code that reads it gets
/// a darker colour at night, and a colour that is written there is lost when the light next changes.
/// </summary>
public static class FlatLightStatic
{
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

    /// <summary>Changes the colour that a sprite has by day, whether the sprite is lit or not.</summary>
    public static void SetUnlitColor(this SpriteRenderer sprite, Color color)
    {
        if (sprite.GetLightReceiver() is { } receiver) receiver.SetOriginalColor(sprite, color);
        else sprite.Color = color;
    }

    /// <summary>
    /// Changes the colour that a lit sprite has by day. A sprite that isn't lit stays as it is: for both kinds, call <see
    /// cref="SetUnlitColor"/>.
    /// </summary>
    /// <returns>The sprite, for further calls, or null if nothing lights its object.</returns>
    public static SpriteRenderer? FlatLightSpriteRendererSetColor(this SpriteRenderer? sprite, Color color)
    {
        if (sprite == null || FlatLightBase.GetReceiver(sprite.Transform) is not { } found) return null;
        if (found is not FlatLightReceiver receiver) return sprite; // of this object, only the smoke or a rope is lit, and no sprite
        if (receiver.inited) receiver.SetOriginalColor(sprite, color);
        else sprite.Color = color; // the receiver will take this as the colour by day
        return sprite;
    }

    /// <summary>Changes how opaque a lit sprite is. A sprite that isn't lit stays as it is.</summary>
    /// <inheritdoc cref="FlatLightSpriteRendererSetColor"/>
    public static SpriteRenderer? FlatLightSpriteRendererSetAlpha(this SpriteRenderer? sprite, float alpha) =>
        sprite == null ? null : sprite.FlatLightSpriteRendererSetColor(sprite.GetUnlitColor().WithAlpha(alpha));

    /// <summary>
    /// Makes a tween of a renderer's colour change the colour by day, and not the one that the renderer shows in the present light. If the
    /// renderer isn't lit, this does nothing.
    /// </summary>
    /// <returns>The tween.</returns>
    /// <example><c>sprite.TweenAlpha(0, 1).FlatLightTweenUpdate(sprite);</c></example>
    public static Tween FlatLightTweenUpdate(this Tween tweener, Component? component)
    {
        FlatLightUpdateSubscriber.TryCreate(tweener, component); // which listens to the tween until that ends
        return tweener;
    }

    /// <summary>Not used: a subscriber stops listening by itself when its tween ends.</summary>
    public static void FlatLightTweenDestroy(FlatLightUpdateSubscriber subscriber) { }
}
