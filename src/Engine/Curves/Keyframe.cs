namespace Engine;

/// <summary>Which of a key's two weights count. The numbers are saved.</summary>
[Flags]
public enum WeightedMode { None = 0, In = 1, Out = 2, Both = 3 }

/// <summary>A point that a curve passes through, with the slopes at which it arrives and leaves.</summary>
public record struct Keyframe
{
    /// <summary>The weight at which a weighted side bends just like an unweighted one.</summary>
    public const float EVEN_WEIGHT = 1f / 3f;

    public float Time;
    public float Value;

    /// <summary>Slopes in value per unit of time; an infinite one makes a step.</summary>
    public float InTangent;
    public float OutTangent;

    /// <summary>How far towards the neighbouring key (0…1) each slope pulls, on the sides that the mode names.</summary>
    public float InWeight;
    public float OutWeight;

    public WeightedMode WeightedMode;

    public Keyframe(float time, float value, float inTangent = 0f, float outTangent = 0f)
    {
        Time = time;
        Value = value;
        InTangent = inTangent;
        OutTangent = outTangent;
        InWeight = OutWeight = EVEN_WEIGHT;
    }

    public Keyframe(float time, float value, float inTangent, float outTangent, float inWeight, float outWeight)
        : this(time, value, inTangent, outTangent)
    {
        InWeight = inWeight;
        OutWeight = outWeight;
        WeightedMode = WeightedMode.Both;
    }
}
