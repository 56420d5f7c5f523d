namespace Engine;

/// <summary>
/// Calculates the part of an <see cref="AnimationCurve"/> between two keys. It is a cubic Bézier curve. Its two inner points, the handles,
/// lie where the slopes of the keys lead, as far away as the weights say.
/// </summary>
internal static class CurveSegment
{
    private const int HALVINGS = 22; // after so many, the halves are as small as a float can tell apart

    /// <summary>Returns the value at a time between the two keys.</summary>
    public static float Evaluate(in Keyframe left, in Keyframe right, float time)
    {
        bool isStep = float.IsInfinity(left.OutTangent) || float.IsInfinity(right.InTangent);
        if (isStep) return left.Value;

        // The weights and the handles' times are shares of the segment's length.
        float length = right.Time - left.Time;
        float leftWeight = WeightOf(left.OutWeight, isWeighted: (left.WeightedMode & WeightedMode.Out) != 0);
        float rightWeight = WeightOf(right.InWeight, isWeighted: (right.WeightedMode & WeightedMode.In) != 0);
        float share = (time - left.Time) / length;

        // With even weights, the Bézier parameter grows evenly with time. Otherwise it must be searched for.
        bool hasEvenWeights = leftWeight == Keyframe.EVEN_WEIGHT && rightWeight == Keyframe.EVEN_WEIGHT;
        float parameter = hasEvenWeights ? share : FindParameter(share, leftWeight, 1f - rightWeight);

        float leftHandle = left.Value + left.OutTangent * leftWeight * length;
        float rightHandle = right.Value - right.InTangent * rightWeight * length;
        return Bezier(left.Value, leftHandle, rightHandle, right.Value, parameter);
    }

    private static float WeightOf(float weight, bool isWeighted) => isWeighted ? Math.Clamp(weight, 0f, 1f) : Keyframe.EVEN_WEIGHT;

    /// <summary>
    /// Finds the Bézier parameter at which the curve reaches a time. Both handles lie within the segment, so the time only ever grows with
    /// the parameter, and the range can be halved again and again.
    /// </summary>
    private static float FindParameter(float time, float leftHandleTime, float rightHandleTime)
    {
        float low = 0f;
        float high = 1f;
        for (int i = 0; i < HALVINGS; i++)
        {
            float middle = (low + high) / 2f;
            if (Bezier(0f, leftHandleTime, rightHandleTime, 1f, middle) < time) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>Returns the point at a parameter from 0 to 1 on the Bézier curve with these four points.</summary>
    private static float Bezier(float start, float startHandle, float endHandle, float end, float t)
    {
        // Counted from the start, so that rounding can't bend a curve whose points are all equal.
        float rest = 1f - t;
        return start
            + 3f * rest * rest * t * (startHandle - start)
            + 3f * rest * t * t * (endHandle - start)
            + t * t * t * (end - start);
    }
}
