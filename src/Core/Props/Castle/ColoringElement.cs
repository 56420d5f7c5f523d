namespace Framework.Custom;

/// <summary>
/// A group of sprites that <see cref="CorvelleThreeElementsColorChange"/> colours one after another, all in the same colour.
/// </summary>
public class ColoringElement
{
    public Transform[] Elements = []; // the sprites
    public Color[] ColorArray = []; // the colours that the group takes on in turn
}
