namespace Framework.Utility;

/// <summary>Notes for developers which picture shows an object. The game never reads this.</summary>
public class TextureViewer : Behaviour
{
    public SpriteRenderer? spriteRenderer;
}
