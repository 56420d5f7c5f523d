namespace Framework.Core;

/// <summary>Recolours sprites so that the next change of light does not undo it, and no darkness sticks to them.</summary>
public static class FlatLightStatic
{
    private static readonly List<FlatLightUpdateSubscriber> subscribers = [];

    /// <summary>The receiver that lists the sprite, active or not; none for a sprite that is not lit.</summary>
    public static FlatLightReceiver? GetLightReceiver(this SpriteRenderer sprite)
    {
        for (Transform? above = sprite.Transform; above != null; above = above.Parent)
        {
            if (above.GetComponent<FlatLightReceiver>() is { } receiver && receiver.IsControllingRenderer(sprite))
                return receiver;
        }
        return null;
    }

    /// <summary>The colour that a sprite has by day, whether it is lit or not.</summary>
    public static Color GetUnlitColor(this SpriteRenderer sprite) =>
        sprite.GetLightReceiver()?.GetOriginalColor(sprite) ?? sprite.Color;

    /// <summary>Gives a sprite the colour that it has by day, whether it is lit or not.</summary>
    public static void SetUnlitColor(this SpriteRenderer sprite, Color color)
    {
        if (sprite.GetLightReceiver() is { } receiver) receiver.SetOriginalColor(sprite, color);
        else sprite.Color = color;
    }

    /// <returns>None if the sprite has no receiver: then nothing is set.</returns>
    public static SpriteRenderer? FlatLightSpriteRendererSetColor(this SpriteRenderer? sprite, Color color)
    {
        if (sprite == null || FlatLightBase.GetReceiver(sprite.Transform) is not { } found) return null;
        if (found is not FlatLightReceiver receiver) return sprite;
        if (receiver.inited) receiver.SetOriginalColor(sprite, color);
        else sprite.Color = color; // from where the receiver will take it
        return sprite;
    }

    /// <inheritdoc cref="FlatLightSpriteRendererSetColor"/>
    public static SpriteRenderer? FlatLightSpriteRendererSetAlpha(this SpriteRenderer? sprite, float alpha) =>
        sprite == null ? null : sprite.FlatLightSpriteRendererSetColor(sprite.GetUnlitColor().WithAlpha(alpha));

    /// <summary>Makes a colour tween change the renderer's own colour, not the lit one; harmless where it is not lit.</summary>
    /// <example><c>sprite.TweenAlpha(0, 1).FlatLightTweenUpdate(sprite);</c></example>
    public static Tween FlatLightTweenUpdate(this Tween tweener, Component? component)
    {
        if (FlatLightUpdateSubscriber.Follow(tweener, component) is not { } subscriber) return tweener;
        subscribers.Add(subscriber);
        subscriber.onShouldBeDestroyed += FlatLightTweenDestroy;
        return tweener;
    }

    public static void FlatLightTweenDestroy(FlatLightUpdateSubscriber subscriber) => subscribers.Remove(subscriber);

    [WhenGameEnds]
    private static void Reset() => subscribers.Clear();
}
