using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a quad or triangle.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, ByteColor color)
{
    public Vector3 Position = position;

    /// <summary>The place in the texture, (0, 0) being its lower left.</summary>
    public Vector2 Uv = uv;

    /// <summary>Multiplies the texture; not premultiplied by alpha.</summary>
    public ByteColor Color = color;

    /// <summary>Which of its batch's textures it shows; the sink fills this in.</summary>
    public float Slot;

    public static Vertex Lerp(in Vertex from, in Vertex to, float t) => new(
        Vector3.Lerp(from.Position, to.Position, t),
        Vector2.Lerp(from.Uv, to.Uv, t),
        (ByteColor)Engine.Color.Lerp((Color)from.Color, (Color)to.Color, t));
}
