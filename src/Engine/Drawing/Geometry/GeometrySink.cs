using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Takes textured, coloured quads back to front and hands them to the card in as few batches as it can.</summary>
public sealed partial class GeometrySink
{
    private static readonly Stack<GeometrySink> _spare = new();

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

    internal Shading Shading { get; set; }

    internal DrawPass Pass => _pass;

    internal int Mask { get => _pass.Mask; set => _pass = _pass with { Mask = value }; }

    internal bool HasClips => !_clips.IsEmpty;

    internal int ClipDepth => _clips.Depth;

    internal bool IsHidden => Graphics.IsWindowCovered && Camera is not null && _pass.Target == IGraphicsDevice.WINDOW;

    /// <summary>What the quads that follow show. Without a texture they are plain colour.</summary>
    public void Use(Texture? texture, BlendMode blend = BlendMode.Alpha) => _batches.Use(texture, blend, Shading);

    /// <summary>Cuts what follows to a rectangle in the x and y of its vertices, within those pushed before.</summary>
    public void PushClip(Rect area) => _clips.Push(area);

    /// <summary>Cuts away all that lies on the other side of a line through the point than it faces.</summary>
    public void PushClip(Vector2 point, Vector2 inwards) => _clips.Push(new ClipStack.Edge(point, inwards));

    public void PopClip() => _clips.Pop();

    /// <summary>The corners run round the quad, either way.</summary>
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
        if (_clips.IsEmpty) Append(a, b, c, c);
        else AppendClipped(a, b, c);
    }

    /// <summary>Adds a rectangle of a local x-y plane that shows the part <paramref name="uv"/> of the texture in use.</summary>
    public void AddRect(in Matrix4x4 localToWorld, Rect area, Rect uv, Color color) =>
        AddRect(localToWorld, area.Min, area.Max, uv.Min, uv.Max, (ByteColor)color);

    /// <param name="waitsForPictures">Whether it waits for every picture still being painted, however long that takes.</param>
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

    internal GeometrySink OpenForSameCamera(in DrawPass pass) => Open(pass, Camera, PixelsPerUnit, _waitsForPictures);

    internal void Close()
    {
        Flush();
        Camera = null;
        _clips.CutBackTo(0);
        _spare.Push(this);
    }

    /// <summary>Forgets the clips of a drawable that failed half way.</summary>
    internal void DropClips(int toDepth) => _clips.CutBackTo(toDepth);

    /// <summary>Room for the four corners of a quad that needs no clipping, each to be given <paramref name="slot"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal Span<Vertex> NextQuad(out float slot)
    {
        if (_vertexCount == _vertices.Length) Array.Resize(ref _vertices, _vertexCount * 2);
        slot = _batches.CountQuad();
        _vertexCount += 4;
        return _vertices.AsSpan(_vertexCount - 4, 4);
    }

    internal void Flush()
    {
        if (IsHidden)
        {
            PictureLoader.SkipShownPictures();
        }
        else if (_vertexCount > 0 && Card.Device is { } device)
        {
            GlyphAtlas.Upload();
            if (_waitsForPictures) _batches.PrioritizeSharperPictures();
            PictureLoader.WaitForShownPictures(_waitsForPictures);
            device.Draw(_pass, _vertices.AsSpan(0, _vertexCount), _batches.Resolve());
        }

        _vertexCount = 0;
        _batches.Clear();
    }

    // Neighbouring rectangles are given the same numbers for the edge they share, so no crack opens between them.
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
