namespace Engine;

/// <summary>A colour as a pixel holds it: one byte a channel.</summary>
public record struct ByteColor(byte R, byte G, byte B, byte A = 255)
{
    public byte R = R, G = G, B = B, A = A;

    public static implicit operator Color(ByteColor c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    public static implicit operator ByteColor(Color c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    private static byte ToByte(float channel) => (byte)(Maths.Clamp01(channel) * 255f + 0.5f);
}
