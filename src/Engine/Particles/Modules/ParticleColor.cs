namespace Engine;

/// <summary>One colour, or a mix of two drawn anew for each particle.</summary>
public record struct ParticleColor(Color First, Color Second)
{
    public Color First = First;
    public Color Second = Second;

    public static implicit operator ParticleColor(Color color) => new(color, color);

    public static implicit operator ParticleColor((Color First, Color Second) colors) => new(colors.First, colors.Second);

    internal readonly Color Pick() => First == Second ? First : Color.Lerp(First, Second, Chance.Range(0f, 1f));
}
