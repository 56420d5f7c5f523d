namespace Engine;

/// <summary>
/// A colour for each new particle: always the same, or a random one between two colours. Write <c>Color.White</c> or
/// <c>(Color.White, Color.Red)</c>.
/// </summary>
public record struct ParticleColor(Color First, Color Second)
{
    public Color First = First;
    public Color Second = Second;

    public static implicit operator ParticleColor(Color color) => new(color, color);

    public static implicit operator ParticleColor((Color First, Color Second) colors) => new(colors.First, colors.Second);

    /// <summary>Returns the colour for one particle.</summary>
    internal readonly Color Pick() => First == Second ? First : Color.Lerp(First, Second, Chance.Range(0f, 1f));
}
