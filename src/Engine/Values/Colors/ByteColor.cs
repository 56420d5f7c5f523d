using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// A colour as it is stored in a pixel: each part is a byte from 0 to 255. A <see cref="Color"/> converts to it and back.
/// </summary>
public record struct ByteColor(byte R, byte G, byte B, byte A = 255)
{
    public byte R = R;
    public byte G = G;
    public byte B = B;
    public byte A = A;

    public static implicit operator Color(ByteColor c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    // The same as (byte)(Clamp01(part) * 255 + 0.5f) for each part, but for all four at once: every sprite needs this in every frame.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static implicit operator ByteColor(Color c)
    {
        var clamped = Vector4.ClampNative(Unsafe.BitCast<Color, Vector4>(c), Vector4.Zero, Vector4.One);
        Vector4 scaled = clamped * 255 + new Vector4(0.5f); // the half makes the conversion below round, and not cut off
        Vector128<uint> parts32Bit = Vector128.ConvertToInt32Native(scaled.AsVector128()).AsUInt32();
        Vector128<ushort> parts16Bit = Vector128.Narrow(parts32Bit, parts32Bit);
        Vector128<byte> parts8Bit = Vector128.Narrow(parts16Bit, parts16Bit);
        return Unsafe.BitCast<uint, ByteColor>(parts8Bit.AsUInt32().ToScalar());
    }
}
