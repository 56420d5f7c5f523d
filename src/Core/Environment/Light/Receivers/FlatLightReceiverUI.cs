namespace Framework.Core;

/// <summary>The interface pictures and texts on and below it are lit like the room's sprites.</summary>
[Saved]
public class FlatLightReceiverUI : FlatLightColor<Graphic>
{
    public override Color GetRendererColor(Graphic? renderer) => renderer != null ? renderer.Color : Color.White;

    public override void SetRendererColor(Graphic? renderer, Color color)
    {
        if (renderer != null) renderer.Color = color;
    }
}
