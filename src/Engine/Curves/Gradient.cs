namespace Engine;

/// <summary>The colour that a <see cref="Gradient"/> has at a time from 0 to 1. The colour's alpha is ignored.</summary>
public record struct GradientColorKey(Color Color, float Time)
{
    // These fields take the place of the record's properties, because only fields are saved.
    public Color Color = Color;
    public float Time = Time;
}

/// <summary>The alpha that a <see cref="Gradient"/> has at a time from 0 to 1.</summary>
public record struct GradientAlphaKey(float Alpha, float Time)
{
    // These fields take the place of the record's properties, because only fields are saved.
    public float Alpha = Alpha;
    public float Time = Time;
}

/// <summary>
/// A colour that changes gradually over a time from 0 to 1, such as the daylight over a day. Alpha has keys of its own, which may have
/// other times. Without keys, a gradient is opaque white.
/// </summary>
public class Gradient
{
    [Saved] private GradientColorKey[] _colorKeys = [];
    [Saved] private GradientAlphaKey[] _alphaKeys = [];

    public Gradient() { }

    public Gradient(IReadOnlyList<GradientColorKey> colorKeys, IReadOnlyList<GradientAlphaKey> alphaKeys)
    {
        ColorKeys = colorKeys;
        AlphaKeys = alphaKeys;
    }

    /// <summary>The keys in order of time. They may be set in any order.</summary>
    public IReadOnlyList<GradientColorKey> ColorKeys
    {
        get => _colorKeys;
        set => _colorKeys = [.. value.OrderBy(key => key.Time)];
    }

    /// <inheritdoc cref="ColorKeys"/>
    public IReadOnlyList<GradientAlphaKey> AlphaKeys
    {
        get => _alphaKeys;
        set => _alphaKeys = [.. value.OrderBy(key => key.Time)];
    }

    /// <summary>Makes a gradient through some colours and their alphas.</summary>
    public static Gradient Through(params (float Time, Color Color)[] stops) => new(
        [.. stops.Select(stop => new GradientColorKey(stop.Color, stop.Time))],
        [.. stops.Select(stop => new GradientAlphaKey(stop.Color.A, stop.Time))]);

    /// <summary>Makes a white gradient in which only alpha changes.</summary>
    public static Gradient Fading(params (float Time, float Alpha)[] stops) =>
        new([], [.. stops.Select(stop => new GradientAlphaKey(stop.Alpha, stop.Time))]);

    /// <summary>Returns the colour at any time. Before the first key and after the last, it is the colour of that key.</summary>
    public Color Evaluate(float time) => ColorAt(time).WithAlpha(AlphaAt(time));

    private Color ColorAt(float time)
    {
        if (_colorKeys.Length == 0) return Color.White;

        GradientColorKey before = _colorKeys[0];
        foreach (GradientColorKey key in _colorKeys)
        {
            if (key.Time > time) return Color.Lerp(before.Color, key.Color, Maths.InverseLerp(before.Time, key.Time, time));
            before = key;
        }
        return before.Color;
    }

    private float AlphaAt(float time)
    {
        if (_alphaKeys.Length == 0) return 1f;

        GradientAlphaKey before = _alphaKeys[0];
        foreach (GradientAlphaKey key in _alphaKeys)
        {
            if (key.Time > time) return Maths.Lerp(before.Alpha, key.Alpha, Maths.InverseLerp(before.Time, key.Time, time));
            before = key;
        }
        return before.Alpha;
    }
}
