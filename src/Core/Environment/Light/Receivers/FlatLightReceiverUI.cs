namespace Framework.Core;

/// <summary>
/// Lights pictures and texts that are drawn as interface but stand in the room, such as the drawing on a blackboard. They are darker at
/// night, and brighter near a lamp.
/// </summary>
[Saved]
public class FlatLightReceiverUI : FlatLightColor<Graphic>
{
    public override Color GetRendererColor(Graphic? renderer) => renderer != null ? renderer.Color : Color.White;

    public override void SetRendererColor(Graphic? renderer, Color color)
    {
        if (renderer != null) renderer.Color = color;
    }
}
