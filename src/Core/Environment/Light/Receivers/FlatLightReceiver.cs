namespace Framework.Core;

/// <summary>Lights the sprites on its object and below it: they are darker at night, and brighter near a lamp.</summary>
[Saved]
public class FlatLightReceiver : FlatLightColor<SpriteRenderer>
{
    public override Color GetRendererColor(SpriteRenderer? renderer) => renderer != null ? renderer.Color : Color.White;

    public override void SetRendererColor(SpriteRenderer? renderer, Color color)
    {
        if (renderer != null) renderer.Color = color;
    }

    /// <summary>
    /// Lights a white sprite that was created during play. After a load, the sprite is created again and may already be in the list. It
    /// isn't added twice.
    /// </summary>
    public void Light(SpriteRenderer made)
    {
        if (IsControllingRenderer(made)) SetOriginalColor(made, Color.White);
        else AddTarget(made, Color.White);
    }
}
