namespace Engine;

/// <summary>What a curve answers before its first key or after its last. The numbers are saved.</summary>
public enum CurveWrap { Default = 0, Clamp = 1, Loop = 2, PingPong = 4, ClampForever = 8 }

/// <summary>A number that changes smoothly over time, through keys.</summary>
public class AnimationCurve
{
    [Saved] private Keyframe[] _keys = [];

    public CurveWrap PreWrap = CurveWrap.ClampForever;
    public CurveWrap PostWrap = CurveWrap.ClampForever;

    public AnimationCurve() { }

    public AnimationCurve(params IReadOnlyList<Keyframe> keys) => Keys = keys;

    /// <summary>The keys in order of time; they may be given in any order.</summary>
    public IReadOnlyList<Keyframe> Keys
    {
        get => _keys;
        set => _keys = [.. value.OrderBy(key => key.Time)];
    }

    public static AnimationCurve Linear(float startTime = 0f, float startValue = 0f, float endTime = 1f, float endValue = 1f)
    {
        if (startTime == endTime) return new(new Keyframe(startTime, startValue));
        float slope = (endValue - startValue) / (endTime - startTime);
        return new(new Keyframe(startTime, startValue, slope, slope), new Keyframe(endTime, endValue, slope, slope));
    }

    public static AnimationCurve Constant(float value, float startTime = 0f, float endTime = 1f) =>
        Linear(startTime, value, endTime, value);

    public static AnimationCurve EaseInOut(
        float startTime = 0f, float startValue = 0f, float endTime = 1f, float endValue = 1f) =>
        Through((startTime, startValue), (endTime, endValue));

    /// <summary>A smooth curve through the points, level at its ends, peaks and dips: it never overshoots them.</summary>
    public static AnimationCurve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var curve = new AnimationCurve();
        foreach (var (time, value) in points) curve.AddKey(new Keyframe(time, value));

        Keyframe[] keys = curve._keys;
        for (int i = 1; i < keys.Length - 1; i++)
        {
            float before = Slope(keys[i - 1], keys[i]);
            float after = Slope(keys[i], keys[i + 1]);
            if (before * after > 0f) keys[i].InTangent = keys[i].OutTangent = 2f * before * after / (before + after);
        }
        return curve;
    }

    /// <summary>The value at any time; 0 for a curve without keys.</summary>
    public float Evaluate(float time)
    {
        if (_keys.Length == 0) return 0f;

        if (time < _keys[0].Time) time = Wrap(time, PreWrap);
        else if (time > _keys[^1].Time) time = Wrap(time, PostWrap);

        int next = 0;
        while (next < _keys.Length && _keys[next].Time <= time) next++;
        if (next == 0) return _keys[0].Value;
        if (next == _keys.Length) return _keys[^1].Value;
        return CurveSegment.Evaluate(_keys[next - 1], _keys[next], time);
    }

    /// <summary>Adds a key, in place of one at the same time, and gives its index.</summary>
    public int AddKey(Keyframe key)
    {
        int index = 0;
        while (index < _keys.Length && _keys[index].Time < key.Time) index++;
        int next = index;
        while (next < _keys.Length && _keys[next].Time == key.Time) next++;
        _keys = [.. _keys.AsSpan(..index), key, .. _keys.AsSpan(next..)];
        return index;
    }

    /// <summary>Replaces a key and gives the index that the new one has.</summary>
    public int MoveKey(int index, Keyframe key)
    {
        RemoveKey(index);
        return AddKey(key);
    }

    public void RemoveKey(int index) => _keys = [.. _keys[..index], .. _keys[(index + 1)..]];

    private static float Slope(Keyframe from, Keyframe to) => (to.Value - from.Value) / (to.Time - from.Time);

    private float Wrap(float time, CurveWrap wrap)
    {
        float start = _keys[0].Time;
        float length = _keys[^1].Time - start;
        if (length <= 0f) return start;
        return wrap switch
        {
            CurveWrap.Loop => start + Maths.Repeat(time - start, length),
            CurveWrap.PingPong => start + Maths.PingPong(time - start, length),
            _ => time,
        };
    }
}
