using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A colour as a pixel holds it: one byte a channel.</summary>
public record struct ByteColor(byte R, byte G, byte B, byte A = 255)
{
    public byte R = R;
    public byte G = G;
    public byte B = B;
    public byte A = A;

    public static implicit operator Color(ByteColor c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    // All channels at once: every sprite does this in every frame.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static implicit operator ByteColor(Color c)
    {
        var clamped = Vector4.ClampNative(Unsafe.BitCast<Color, Vector4>(c), Vector4.Zero, Vector4.One);
        Vector4 scaled = clamped * 255 + new Vector4(0.5f);
        Vector128<uint> whole = Vector128.ConvertToInt32Native(scaled.AsVector128()).AsUInt32();
        Vector128<ushort> halved = Vector128.Narrow(whole, whole);
        return Unsafe.BitCast<uint, ByteColor>(Vector128.Narrow(halved, halved).AsUInt32().ToScalar());
    }
}
