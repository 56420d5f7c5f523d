using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A rectangle of an object's x-y plane as it lies in the world. Sprites keep one, so that its corners are computed only when the
/// object has moved.
/// </summary>
internal readonly struct WorldQuad
{
    // Opposite corners of the box around the quad. These are fields and not properties, as they are read for each sprite in each frame.
    public readonly Vector3 Min;
    public readonly Vector3 Max;

    private readonly Vector3 _lowerLeft;
    private readonly Vector3 _upperLeft;
    private readonly Vector3 _upperRight;
    private readonly Vector3 _lowerRight;

    /// <param name="area">The rectangle in the object's own units.</param>
    public WorldQuad(in Matrix4x4 localToWorld, Rect area)
    {
        var (min, max) = (area.Min, area.Max);
        _lowerLeft = Vector3.Transform(new Vector3(min.X, min.Y, 0), localToWorld);
        _upperLeft = Vector3.Transform(new Vector3(min.X, max.Y, 0), localToWorld);
        _upperRight = Vector3.Transform(new Vector3(max.X, max.Y, 0), localToWorld);
        _lowerRight = Vector3.Transform(new Vector3(max.X, min.Y, 0), localToWorld);

        // MinNative and MaxNative are the fastest. For real positions, they return the same as Min and Max.
        Min = Vector3.MinNative(Vector3.MinNative(_lowerLeft, _upperLeft), Vector3.MinNative(_upperRight, _lowerRight));
        Max = Vector3.MaxNative(Vector3.MaxNative(_lowerLeft, _upperLeft), Vector3.MaxNative(_upperRight, _lowerRight));
    }

    public Bounds Bounds => Bounds.FromCorners(Min, Max);

    /// <summary>Adds the quad to what is drawn.</summary>
    /// <param name="uv">The part of the texture that it shows.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Draw(GeometrySink sink, Rect uv, ByteColor color)
    {
        float left = uv.X;
        float bottom = uv.Y;
        float right = left + uv.Width;
        float top = bottom + uv.Height;
        if (sink.HasClips) // AddQuad cuts the quad, and needs whole vertices for that
        {
            sink.AddQuad(
                new Vertex(_lowerLeft, new Vector2(left, bottom), color), new Vertex(_upperLeft, new Vector2(left, top), color),
                new Vertex(_upperRight, new Vector2(right, top), color), new Vertex(_lowerRight, new Vector2(right, bottom), color));
            return;
        }

        // The usual case writes straight into the sink's vertices. The last one comes first: once its index was checked, the compiler
        // leaves out the checks for the others.
        Span<Vertex> corners = sink.NextQuad(out float slot);
        Set(ref corners[3], _lowerRight, right, bottom, color, slot);
        Set(ref corners[2], _upperRight, right, top, color, slot);
        Set(ref corners[1], _upperLeft, left, top, color, slot);
        Set(ref corners[0], _lowerLeft, left, bottom, color, slot);
    }

    private static void Set(ref Vertex vertex, in Vector3 position, float u, float v, ByteColor color, float slot)
    {
        vertex.Position = position;
        vertex.Uv.X = u;
        vertex.Uv.Y = v;
        vertex.Color = color;
        vertex.Slot = slot;
    }
}
