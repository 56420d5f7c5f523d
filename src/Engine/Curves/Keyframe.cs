namespace Engine;

/// <summary>
/// Which of a key's two weights count: the one towards the key before (In), or the one towards the next (Out). The numbers are saved.
/// </summary>
[Flags]
public enum WeightedMode { None = 0, In = 1, Out = 2, Both = 3 }

/// <summary>A point that an <see cref="AnimationCurve"/> passes through, with the slopes that the curve has before and after it.</summary>
public record struct Keyframe
{
    /// <summary>The weight that is used for a side whose own weight doesn't count.</summary>
    public const float EVEN_WEIGHT = 1f / 3f;

    public float Time;
    public float Value;

    // The slopes before and after this key: how much the value rises per unit of time. An infinite one keeps the curve level on that side,
    // and makes it jump at the later of the two keys.
    public float InTangent;
    public float OutTangent;

    // How far each slope reaches towards the neighbouring key: from 0 (not at all) to 1 (all the way). WeightedMode says which of the two
    // weights count.
    public float InWeight;
    public float OutWeight;

    public WeightedMode WeightedMode;

    public Keyframe(float time, float value, float inTangent = 0f, float outTangent = 0f)
    {
        Time = time;
        Value = value;
        InTangent = inTangent;
        OutTangent = outTangent;
        InWeight = EVEN_WEIGHT;
        OutWeight = EVEN_WEIGHT;
    }

    public Keyframe(float time, float value, float inTangent, float outTangent, float inWeight, float outWeight)
        : this(time, value, inTangent, outTangent)
    {
        InWeight = inWeight;
        OutWeight = outWeight;
        WeightedMode = WeightedMode.Both;
    }
}
