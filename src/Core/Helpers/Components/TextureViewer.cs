namespace Framework.Utility;

/// <summary>Tells developers which renderer shows an object. The game itself never reads this.</summary>
public class TextureViewer : Behaviour
{
    public SpriteRenderer? spriteRenderer;
}
