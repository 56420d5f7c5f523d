namespace Framework.Utility;

/// <summary>Points a developer at the picture of an object; it does nothing itself.</summary>
public class TextureViewer : Behaviour
{
    public SpriteRenderer? spriteRenderer;
}
