namespace Engine;

/// <summary>A constant, or a number drawn anew between two for each particle. Write <c>2f</c> or <c>(1f, 3f)</c>.</summary>
public record struct ParticleValue(float Min, float Max)
{
    public float Min = Min;
    public float Max = Max;

    /// <summary>The value where one number is wanted: the upper one.</summary>
    public readonly float Constant => Max;

    public static implicit operator ParticleValue(float constant) => new(constant, constant);

    public static implicit operator ParticleValue((float Min, float Max) range) => new(range.Min, range.Max);

    internal readonly float Pick() => Min == Max ? Min : Chance.Range(Min, Max);
}
