namespace Bench;

/// <summary>A game component of the usual size: a few values, a text, a list and references.</summary>
[Saved]
public sealed class Toy : Behaviour
{
    public string kind = "";
    public float fill;
    public int uses;
    public bool isOpen;
    public Vector2 snapOffset;
    public List<float> steps = [];
    public SpriteRenderer? picture;
    public Toy? partner;
}
