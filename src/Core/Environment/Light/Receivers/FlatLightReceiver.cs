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

    /// <summary>Lights a white picture that was made in the game. Asked again after a load, it still lights it once.</summary>
    public void Light(SpriteRenderer made)
    {
        if (IsControllingRenderer(made)) SetOriginalColor(made, Color.White);
        else AddTarget(made, Color.White);
    }
}
