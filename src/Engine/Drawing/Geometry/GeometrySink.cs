using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Takes the textured, coloured quads that renderers add, back to front, and has the graphics card draw them in as few batches as
/// possible. One sink takes all quads of one <see cref="DrawPass"/>: from <see cref="Open"/> to <see cref="Close"/>.
/// </summary>
public sealed partial class GeometrySink
{
    private static readonly Stack<GeometrySink> _spare = new(); // closed sinks, to be used again

    private readonly BatchList _batches = new();
    private readonly ClipStack _clips = new();
    private Vertex[] _vertices = new Vertex[1024];
    private int _vertexCount;
    private DrawPass _pass;
    private bool _waitsForPictures;

    private GeometrySink() { }

    /// <summary>The camera that is drawing; null for overlays and immediate drawing.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>How many pixels of the target one unit of the vertices covers.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>
    /// Whether sprite masks cut what follows. Takes effect with the next <see cref="Use(Texture, BlendMode)"/>. The mask itself is
    /// <see cref="Mask"/>.
    /// </summary>
    internal Shading Shading { get; set; }

    internal DrawPass Pass => _pass;

    /// <inheritdoc cref="DrawPass.Mask"/>
    /// <remarks>A new value also counts for what was added since the last <see cref="Flush"/>. So call that first.</remarks>
    internal int Mask { get => _pass.Mask; set => _pass = _pass with { Mask = value }; }

    internal bool HasClips => !_clips.IsEmpty;

    internal int ClipDepth => _clips.Depth;

    /// <summary>Whether nothing of this can be seen, as an overlay hides what cameras draw into the window.</summary>
    internal bool IsHidden => Graphics.IsWindowCovered && Camera is not null && _pass.Target == IGraphicsDevice.WINDOW;

    /// <summary>Sets what the quads that follow show. Without a texture they are plain colour.</summary>
    public void Use(Texture? texture, BlendMode blend = BlendMode.Alpha) => _batches.Use(texture, blend, Shading);

    /// <summary>
    /// Cuts what follows to a rectangle, until <see cref="PopClip"/>. Clips that were pushed before stay in force.
    /// </summary>
    /// <param name="area">In the same units as the vertices.</param>
    public void PushClip(Rect area) => _clips.Push(area);

    /// <summary>Cuts what follows along an endless line, until <see cref="PopClip"/>.</summary>
    /// <param name="point">Any point of the line.</param>
    /// <param name="inwards">The direction, at right angles to the line, in which it keeps what is drawn.</param>
    public void PushClip(Vector2 point, Vector2 inwards) => _clips.Push(new ClipStack.Edge(point, inwards));

    /// <summary>Ends the clip that was pushed last.</summary>
    public void PopClip() => _clips.Pop();

    /// <summary>Adds a quad. Its corners are given in order around it, in either direction.</summary>
    public void AddQuad(in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        if (_clips.IsEmpty || _clips.Contains(a, b, c, d))
        {
            Append(a, b, c, d);
            return;
        }

        AppendClipped(a, b, c);
        AppendClipped(a, c, d);
    }

    public void AddTriangle(in Vertex a, in Vertex b, in Vertex c)
    {
        if (_clips.IsEmpty) Append(a, b, c, c); // the card draws only quads: this one has two corners in the same place
        else AppendClipped(a, b, c);
    }

    /// <summary>Adds a rectangle of an object's x-y plane.</summary>
    /// <param name="area">The rectangle in the object's own units.</param>
    /// <param name="uv">The part of the texture that it shows.</param>
    public void AddRect(in Matrix4x4 localToWorld, Rect area, Rect uv, Color color) =>
        AddRect(localToWorld, area.Min, area.Max, uv.Min, uv.Max, (ByteColor)color);

    /// <param name="camera">The camera that is drawing, if any.</param>
    /// <param name="waitsForPictures">Whether to wait for every picture that is still being painted, however long that takes.</param>
    internal static GeometrySink Open(in DrawPass pass, Camera? camera, float pixelsPerUnit, bool waitsForPictures)
    {
        GeometrySink sink = _spare.TryPop(out GeometrySink? spare) ? spare : new GeometrySink();
        sink._pass = pass;
        sink._waitsForPictures = waitsForPictures;
        sink.Camera = camera;
        sink.PixelsPerUnit = pixelsPerUnit;
        sink.Shading = Shading.Plain;
        sink.Use(null);
        return sink;
    }

    /// <summary>Opens another sink, to draw into a texture what the same camera sees.</summary>
    internal GeometrySink OpenForSameCamera(in DrawPass pass) => Open(pass, Camera, PixelsPerUnit, _waitsForPictures);

    /// <summary>Draws what is left, and gives the sink back for others to use.</summary>
    internal void Close()
    {
        Flush();
        Camera = null;
        _clips.CutBackTo(0);
        _spare.Push(this);
    }

    /// <summary>Ends the clips that were pushed last, until so many are left: a renderer that fails may not have ended its own.</summary>
    internal void DropClips(int toDepth) => _clips.CutBackTo(toDepth);

    /// <summary>Adds a quad that needs no clipping, for the caller to fill in.</summary>
    /// <param name="slot">The value for <see cref="Vertex.Slot"/> of all four corners.</param>
    /// <returns>The four corners, with undefined content. Valid until the next quad is added.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal Span<Vertex> NextQuad(out float slot)
    {
        if (_vertexCount == _vertices.Length) Array.Resize(ref _vertices, _vertexCount * 2);
        slot = _batches.CountQuad();
        _vertexCount += 4;
        return _vertices.AsSpan(_vertexCount - 4, 4);
    }

    /// <summary>Draws all that was added so far.</summary>
    internal void Flush()
    {
        if (IsHidden)
        {
            // The quads were added only to have their pictures loaded.
            PictureLoader.SkipShownPictures();
        }
        else if (_vertexCount > 0 && GraphicsCard.Device is { } device)
        {
            GlyphAtlas.Upload();
            if (_waitsForPictures) _batches.PrioritizeSharperPictures();
            PictureLoader.WaitForShownPictures(toTheEnd: _waitsForPictures);
            device.Draw(_pass, _vertices.AsSpan(0, _vertexCount), _batches.Resolve());
        }

        _vertexCount = 0;
        _batches.Clear();
    }

    // Takes the corners' coordinates and no sizes: neighbouring cells then share exactly the same numbers, and no crack shows between them.
    private void AddRect(in Matrix4x4 localToWorld, Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, ByteColor color)
    {
        AddQuad(
            new Vertex(Vector3.Transform(new Vector3(min.X, min.Y, 0), localToWorld), uvMin, color),
            new Vertex(Vector3.Transform(new Vector3(min.X, max.Y, 0), localToWorld), new Vector2(uvMin.X, uvMax.Y), color),
            new Vertex(Vector3.Transform(new Vector3(max.X, max.Y, 0), localToWorld), uvMax, color),
            new Vertex(Vector3.Transform(new Vector3(max.X, min.Y, 0), localToWorld), new Vector2(uvMax.X, uvMin.Y), color));
    }

    private void AppendClipped(in Vertex a, in Vertex b, in Vertex c)
    {
        // What is left is a polygon: a fan of quads around its first corner fills it. The last quad may have only three corners.
        ReadOnlySpan<Vertex> corners = _clips.Cut(a, b, c);
        for (int i = 1; i + 1 < corners.Length; i += 2)
            Append(corners[0], corners[i], corners[i + 1], corners[Math.Min(i + 2, corners.Length - 1)]);
    }

    private void Append(in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        Span<Vertex> quad = NextQuad(out float slot);
        quad[0] = a with { Slot = slot };
        quad[1] = b with { Slot = slot };
        quad[2] = c with { Slot = slot };
        quad[3] = d with { Slot = slot };
    }
}
