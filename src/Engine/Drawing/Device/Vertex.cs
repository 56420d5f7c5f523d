using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a quad, in the layout in which the graphics card reads it: the order of the fields matters.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, ByteColor color)
{
    public Vector3 Position = position;

    /// <summary>The point of the texture that shows here, from (0, 0) in its lower left to (1, 1).</summary>
    public Vector2 Uv = uv;

    /// <summary>The colour that the texture is multiplied by. Not premultiplied by alpha.</summary>
    public ByteColor Color = color;

    /// <summary>The index of the texture among those of the batch. <see cref="GeometrySink"/> sets this.</summary>
    public float Slot;

    /// <summary>Returns the corner at <paramref name="t"/> on the way from one corner (0) to another (1).</summary>
    public static Vertex Lerp(in Vertex from, in Vertex to, float t) => new(
        Vector3.Lerp(from.Position, to.Position, t),
        Vector2.Lerp(from.Uv, to.Uv, t),
        (ByteColor)Engine.Color.Lerp((Color)from.Color, (Color)to.Color, t));
}
