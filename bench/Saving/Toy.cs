namespace Bench;

/// <summary>
/// A saved component like those of the game: with some values, a text, a list, and references to other components. The benchmarks of saving
/// and loading give one to each object.
/// </summary>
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
