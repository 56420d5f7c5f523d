namespace Engine;

/// <summary>
/// A number for each new particle: always the same, or a random one between two numbers. Write <c>2f</c> or <c>(1f, 3f)</c>.
/// </summary>
public record struct ParticleValue(float Min, float Max)
{
    public float Min = Min;
    public float Max = Max;

    /// <summary>The number, for code that expects a constant. For a random one, this is the greatest possible.</summary>
    public readonly float Constant => Max;

    public static implicit operator ParticleValue(float constant) => new(constant, constant);

    public static implicit operator ParticleValue((float Min, float Max) range) => new(range.Min, range.Max);

    /// <summary>Returns the number for one particle.</summary>
    internal readonly float Pick() => Min == Max ? Min : Chance.Range(Min, Max);
}
