namespace Engine;

/// <summary>The stretch of a curve between two keys: a cubic Bézier whose handles follow their slopes and weights.</summary>
internal static class CurveSegment
{
    private const int HALVINGS = 22; // as fine as a float tells apart

    public static float Evaluate(in Keyframe left, in Keyframe right, float time)
    {
        if (float.IsInfinity(left.OutTangent) || float.IsInfinity(right.InTangent)) return left.Value;

        float width = right.Time - left.Time;
        float leftReach = Reach(left.OutWeight, left.WeightedMode & WeightedMode.Out);
        float rightReach = Reach(right.InWeight, right.WeightedMode & WeightedMode.In);
        float along = (time - left.Time) / width;
        if (leftReach != Keyframe.EVEN_WEIGHT || rightReach != Keyframe.EVEN_WEIGHT)
            along = ParameterAt(along, leftReach, 1f - rightReach);

        float leftHandle = left.Value + left.OutTangent * leftReach * width;
        float rightHandle = right.Value - right.InTangent * rightReach * width;
        return Bezier(left.Value, leftHandle, rightHandle, right.Value, along);
    }

    private static float Reach(float weight, WeightedMode side) =>
        side == WeightedMode.None ? Keyframe.EVEN_WEIGHT : Math.Clamp(weight, 0f, 1f);

    // With both handles inside the segment its time only ever rises, so halving finds the place.
    private static float ParameterAt(float time, float leftHandle, float rightHandle)
    {
        float low = 0f;
        float high = 1f;
        for (int i = 0; i < HALVINGS; i++)
        {
            float middle = (low + high) / 2f;
            if (Bezier(0f, leftHandle, rightHandle, 1f, middle) < time) low = middle;
            else high = middle;
        }
        return low;
    }

    // Measured from the first point, so that a flat stretch is exactly flat.
    private static float Bezier(float a, float b, float c, float d, float t)
    {
        float rest = 1f - t;
        return a + 3f * rest * rest * t * (b - a) + 3f * rest * t * t * (c - a) + t * t * t * (d - a);
    }
}
