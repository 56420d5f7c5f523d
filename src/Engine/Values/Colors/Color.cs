namespace Engine;

/// <summary>
/// A colour made of red, green, blue and alpha (0 is transparent). All go from 0 to 1. Calculations may lead beyond that; when the colour
/// is drawn, such parts count as 0 or 1.
/// </summary>
public record struct Color(float R, float G, float B, float A = 1f)
{
    public float R = R;
    public float G = G;
    public float B = B;
    public float A = A;

    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Gray => new(0.5f, 0.5f, 0.5f);
    public static Color Red => new(1, 0, 0);
    public static Color Green => new(0, 1, 0);
    public static Color Blue => new(0, 0, 1);
    public static Color Yellow => new(1, 1, 0);
    public static Color Cyan => new(0, 1, 1);
    public static Color Magenta => new(1, 0, 1);
    public static Color Clear => default;

    /// <param name="rgb">The colour as 0xRRGGBB.</param>
    public static Color Hex(int rgb, float alpha = 1f) =>
        new((rgb >> 16 & 0xFF) / 255f, (rgb >> 8 & 0xFF) / 255f, (rgb & 0xFF) / 255f, alpha);

    /// <summary>Returns the colour with this hue, saturation and value, all from 0 to 1. Hues of 0 and 1 are red.</summary>
    public static Color FromHsv(float hue, float saturation, float value)
    {
        return new Color(GetPart(offset: 5), GetPart(offset: 3), GetPart(offset: 1));

        // The circle of hues has six sectors. In each, red, green or blue is either fully bright, or as dark as the saturation makes it,
        // or on its way from one to the other. All three go through the same sectors, each with its own offset.
        float GetPart(float offset)
        {
            float sector = Maths.Repeat(offset + hue * 6, length: 6);
            float darkening = Maths.Clamp01(MathF.Min(sector, 4 - sector));
            return value - value * saturation * darkening;
        }
    }

    public static Color Lerp(Color from, Color to, float t) => LerpUnclamped(from, to, Maths.Clamp01(t));

    /// <summary>Interpolates between two colours. With a factor below 0 or above 1, the result lies beyond them.</summary>
    public static Color LerpUnclamped(Color from, Color to, float t) => from * (1 - t) + to * t;

    public readonly Color WithAlpha(float alpha) => new(R, G, B, alpha);

    public readonly Vector4 ToVector() => new(R, G, B, A);

    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static Color operator +(Color a, Color b) => FromVector(a.ToVector() + b.ToVector());
    public static Color operator -(Color a, Color b) => FromVector(a.ToVector() - b.ToVector());
    public static Color operator *(Color a, Color b) => FromVector(a.ToVector() * b.ToVector());
    public static Color operator *(Color a, float factor) => FromVector(a.ToVector() * factor);
    public static Color operator *(float factor, Color a) => a * factor;
    public static Color operator /(Color a, float divisor) => FromVector(a.ToVector() / divisor);
}
