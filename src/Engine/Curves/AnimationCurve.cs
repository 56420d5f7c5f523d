namespace Engine;

/// <summary>
/// What value a curve has before its first key or after its last. With Loop the curve repeats, and with PingPong it runs back and forth.
/// With all others it keeps the value of the nearest key. The numbers are saved.
/// </summary>
public enum CurveWrap { Default = 0, Clamp = 1, Loop = 2, PingPong = 4, ClampForever = 8 }

/// <summary>
/// A number that changes smoothly over time, such as the height of a flying ball. The curve passes through all of its keys.
/// </summary>
public class AnimationCurve
{
    [Saved] private Keyframe[] _keys = []; // in order of time

    public CurveWrap PreWrap = CurveWrap.ClampForever; // before the first key
    public CurveWrap PostWrap = CurveWrap.ClampForever; // after the last key

    public AnimationCurve() { }

    public AnimationCurve(params IReadOnlyList<Keyframe> keys) => Keys = keys;

    /// <summary>The keys in order of time. They may be set in any order.</summary>
    public IReadOnlyList<Keyframe> Keys
    {
        get => _keys;
        set => _keys = [.. value.OrderBy(key => key.Time)];
    }

    /// <summary>Makes a straight line between two points.</summary>
    public static AnimationCurve Linear(float startTime = 0f, float startValue = 0f, float endTime = 1f, float endValue = 1f)
    {
        if (startTime == endTime) return new(new Keyframe(startTime, startValue));
        float slope = (endValue - startValue) / (endTime - startTime);
        return new(new Keyframe(startTime, startValue, slope, slope), new Keyframe(endTime, endValue, slope, slope));
    }

    /// <summary>Makes a curve that has the same value at all times.</summary>
    public static AnimationCurve Constant(float value, float startTime = 0f, float endTime = 1f) =>
        Linear(startTime, value, endTime, value);

    /// <summary>Makes a curve between two points that is level at both, and steepest in the middle.</summary>
    public static AnimationCurve EaseInOut(
        float startTime = 0f, float startValue = 0f, float endTime = 1f, float endValue = 1f) =>
        Through((startTime, startValue), (endTime, endValue));

    /// <summary>
    /// Makes a smooth curve through some points. It is level at its ends, peaks and dips, and so never rises above or falls below them.
    /// </summary>
    public static AnimationCurve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var curve = new AnimationCurve();
        foreach (var (time, value) in points) curve.AddKey(new Keyframe(time, value));

        Keyframe[] keys = curve._keys;
        for (int i = 1; i < keys.Length - 1; i++)
        {
            float slopeBefore = SlopeBetween(keys[i - 1], keys[i]);
            float slopeAfter = SlopeBetween(keys[i], keys[i + 1]);
            bool risesOrFallsThrough = slopeBefore * slopeAfter > 0f;
            if (!risesOrFallsThrough) continue; // a peak or a dip stays level, as all new keys are

            // The harmonic mean lies near the gentler of the two slopes. With a steeper one, the curve would overshoot the next point.
            float slope = 2f * slopeBefore * slopeAfter / (slopeBefore + slopeAfter);
            keys[i].InTangent = slope;
            keys[i].OutTangent = slope;
        }
        return curve;
    }

    /// <summary>Returns the value at any time, or 0 if the curve has no keys.</summary>
    public float Evaluate(float time)
    {
        if (_keys.Length == 0) return 0f;

        if (time < _keys[0].Time) time = Wrap(time, PreWrap);
        else if (time > _keys[^1].Time) time = Wrap(time, PostWrap);

        int next = 0; // the first key after that time
        while (next < _keys.Length && _keys[next].Time <= time) next++;
        if (next == 0) return _keys[0].Value;
        if (next == _keys.Length) return _keys[^1].Value;
        return CurveSegment.Evaluate(_keys[next - 1], _keys[next], time);
    }

    /// <summary>Adds a key. It replaces all keys that have the same time.</summary>
    /// <returns>The index of the new key.</returns>
    public int AddKey(Keyframe key)
    {
        int index = 0;
        while (index < _keys.Length && _keys[index].Time < key.Time) index++;
        int next = index;
        while (next < _keys.Length && _keys[next].Time == key.Time) next++;
        _keys = [.. _keys.AsSpan(..index), key, .. _keys.AsSpan(next..)];
        return index;
    }

    /// <summary>Replaces a key by another, which may have a different time.</summary>
    /// <returns>The index of the new key.</returns>
    public int MoveKey(int index, Keyframe key)
    {
        RemoveKey(index);
        return AddKey(key);
    }

    public void RemoveKey(int index) => _keys = [.. _keys[..index], .. _keys[(index + 1)..]];

    private static float SlopeBetween(Keyframe from, Keyframe to) => (to.Value - from.Value) / (to.Time - from.Time);

    /// <summary>Converts a time outside the keys into the time at which the curve has the value for it.</summary>
    private float Wrap(float time, CurveWrap wrap)
    {
        float start = _keys[0].Time;
        float length = _keys[^1].Time - start;
        if (length <= 0f) return start;
        return wrap switch
        {
            CurveWrap.Loop => start + Maths.Repeat(time - start, length),
            CurveWrap.PingPong => start + Maths.PingPong(time - start, length),
            _ => time, // Evaluate then takes the nearest key
        };
    }
}
