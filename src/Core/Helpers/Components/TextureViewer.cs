namespace Framework.Utility;

/// <summary>Names the renderer that shows an object. It is only kept for compatibility: the game doesn't use this component.</summary>
public class TextureViewer : Behaviour
{
    public SpriteRenderer? spriteRenderer;
}
