namespace Framework.Core;

/// <summary>The sprites on and below it darken at night and brighten under a lamp.</summary>
[Saved]
public class FlatLightReceiver : FlatLightColor<SpriteRenderer>
{
    public override Color GetRendererColor(SpriteRenderer? renderer) => renderer != null ? renderer.Color : Color.White;

    public override void SetRendererColor(SpriteRenderer? renderer, Color color)
    {
        if (renderer != null) renderer.Color = color;
    }
}
