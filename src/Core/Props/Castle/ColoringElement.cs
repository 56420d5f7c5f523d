namespace Framework.Custom;

/// <summary>Sprites that take on the same colour one after another, and the colours that they go through.</summary>
public class ColoringElement
{
    public Transform[] Elements = [];
    public Color[] ColorArray = [];
}
