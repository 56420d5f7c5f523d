namespace Support;

/// <summary>
/// A graphics card that draws nothing, but remembers what it was told to draw. Tests give it to the game as <see
/// cref="GameSetup.Graphics"/>.
/// </summary>
public sealed class RecordingGraphics : IGraphicsDevice
{
    private int _lastTexture;

    public int TextureSlots { get; init; } = BatchTextures.CAPACITY;

    /// <summary>Whether quads and clears are remembered. If not, drawing allocates nothing.</summary>
    public bool IsRecording { get; set; } = true;

    /// <summary>Whether the card fails to read textures back.</summary>
    public bool FailsToRead { get; init; }

    /// <summary>The textures that are on the card now, by their numbers.</summary>
    public Dictionary<int, RecordedTexture> Textures { get; } = [];

    /// <summary>Every quad that was drawn since the last <see cref="Forget"/>, from back to front.</summary>
    public List<RecordedQuad> Quads { get; } = [];

    public List<(int Target, IntRect Area, ByteColor Color)> Clears { get; } = [];

    public int BatchCount { get; private set; }

    /// <summary>
    /// Finds what is seen at a point, of all that the last camera has drawn: the frontmost quad that is neither transparent nor masked
    /// there.
    /// </summary>
    public RecordedQuad? SeenAt(Vector2 point)
    {
        int target = Quads[^1].Pass.Target;
        for (int i = Quads.Count - 1; i >= 0; i--)
        {
            if (Quads[i].Pass.Target == target && Quads[i].IsOpaqueAt(point) && !IsMaskedAt(point, i)) return Quads[i];
        }
        return null;
    }

    /// <summary>Forgets what was drawn so far.</summary>
    public void Forget()
    {
        Quads.Clear();
        Clears.Clear();
        BatchCount = 0;
    }

    public int CreateTexture(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels)
    {
        ByteColor[] levels = pixels.IsEmpty ? new ByteColor[width * height] : [.. pixels];
        Textures[++_lastTexture] = new RecordedTexture(width, height, levels);
        return _lastTexture;
    }

    public void UpdateTexture(int texture, ReadOnlySpan<ByteColor> pixels) =>
        Textures[texture] = Textures[texture] with { Levels = [.. pixels] };

    public void SetSampling(int texture, FilterMode filter, TextureWrap wrapU, TextureWrap wrapV) =>
        Assert.Contains(texture, Textures);

    public void ReadTexture(int texture, Span<ByteColor> pixels)
    {
        if (FailsToRead) throw new IOException($"Texture {texture} cannot be read back.");
        Textures[texture].Levels.AsSpan(0, pixels.Length).CopyTo(pixels);
    }

    public void DeleteTexture(int texture) => Assert.True(Textures.Remove(texture), $"Texture {texture} is not on the card.");

    public void Clear(int target, IntRect area, ByteColor color)
    {
        if (IsRecording) Clears.Add((target, area, color));
    }

    public void Draw(in DrawPass pass, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches)
    {
        BatchCount += batches.Length;
        if (!IsRecording) return;
        foreach (Batch batch in batches)
        {
            for (int quad = batch.FirstQuad; quad < batch.FirstQuad + batch.QuadCount; quad++)
            {
                Vertex[] corners = [.. vertices.Slice(quad * 4, 4)];
                RecordedTexture texture = Textures[batch.Textures[(int)corners[0].Slot]];
                Quads.Add(new RecordedQuad(pass, corners, texture, batch.Blend, batch.Shading));
            }
        }
    }

    /// <summary>Whether a mask hides a quad at a point.</summary>
    /// <param name="index">The index of the quad.</param>
    private bool IsMaskedAt(Vector2 point, int index)
    {
        RecordedQuad quad = Quads[index];
        if (quad.Shading == Shading.Plain) return false;

        // The shapes of the mask were drawn one after another, before all that they mask. Other masks may have been drawn there earlier.
        IEnumerable<RecordedQuad> shapes = Quads.Take(index).Reverse().SkipWhile(other => !IsShape(other)).TakeWhile(IsShape);
        bool isInShape = shapes.Any(shape => shape.IsOpaqueAt(point));
        bool showsInside = quad.Shading == Shading.InsideMask;
        return isInShape != showsInside;

        bool IsShape(RecordedQuad other) => other.Pass.Target == quad.Pass.Mask;
    }
}

/// <summary>A texture on the card.</summary>
/// <param name="Levels">The premultiplied pixels of all mip levels, the largest level first.</param>
public sealed record RecordedTexture(int Width, int Height, ByteColor[] Levels);

/// <summary>A quad that was drawn: a part of a texture between four corners.</summary>
public sealed record RecordedQuad(DrawPass Pass, Vertex[] Corners, RecordedTexture Texture, BlendMode Blend, Shading Shading)
{
    public ByteColor Color => Corners[0].Color;

    /// <summary>The rectangle around the corners.</summary>
    public Rect Area => Around(Corners.Select(corner => corner.Position.XY()));

    /// <summary>The part of the texture that is drawn, as shares of its width and height.</summary>
    public Rect UvArea => Around(Corners.Select(corner => corner.Uv));

    /// <summary>Whether the quad hides what is behind it at a point. Neither light nor window panes do.</summary>
    public bool IsOpaqueAt(Vector2 point)
    {
        if (Blend == BlendMode.Additive || !Area.Contains(point)) return false;

        // The quad consists of two triangles. Find the texel that is drawn at the point.
        if ((UvIn(Corners[0], Corners[1], Corners[2]) ?? UvIn(Corners[0], Corners[2], Corners[3])) is not { } uv) return false;
        int x = Math.Clamp((int)(uv.X * Texture.Width), 0, Texture.Width - 1);
        int y = Math.Clamp((int)(uv.Y * Texture.Height), 0, Texture.Height - 1);
        byte alpha = Texture.Levels[y * Texture.Width + x].A;
        if (Shading == Shading.MaskShape) return alpha >= Color.A; // the colour of a mask's shape holds the least alpha that counts
        bool isMoreThanHalfOpaque = alpha * Color.A > byte.MaxValue * byte.MaxValue / 2;
        return isMoreThanHalfOpaque;

        // Returns null if the point is outside the triangle.
        Vector2? UvIn(Vertex a, Vertex b, Vertex c)
        {
            Vector2 start = a.Position.XY();
            Vector2 ab = b.Position.XY() - start;
            Vector2 ac = c.Position.XY() - start;
            float area = Vector2.Cross(ab, ac);

            // The point is at a + toB * ab + toC * ac.
            float toB = Vector2.Cross(point - start, ac) / area;
            float toC = Vector2.Cross(ab, point - start) / area;
            bool isInside = toB >= 0 && toC >= 0 && toB + toC <= 1;
            return isInside ? a.Uv + toB * (b.Uv - a.Uv) + toC * (c.Uv - a.Uv) : null;
        }
    }

    private static Rect Around(IEnumerable<Vector2> points) =>
        Rect.FromCorners(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
}
