namespace Engine;

/// <summary>Keeps the shapes of the masks that reach the sprite being drawn in one texture, redrawn when those change.</summary>
internal static class Masks
{
    private static readonly List<SpriteMask> _enabled = [];
    private static readonly List<SpriteMask> _reaching = [];
    private static readonly List<SpriteMask> _drawn = [];
    private static RenderTexture? _cover;

    public static void Add(SpriteMask mask) => _enabled.Add(mask);

    public static void Remove(SpriteMask mask) => _enabled.Remove(mask);

    /// <summary>What was drawn for one camera does not fit the next.</summary>
    public static void BeginCamera() => _drawn.Clear();

    /// <summary>Readies the sink for a masked renderer, and tells whether anything of it can show.</summary>
    public static bool Prepare(GeometrySink sink, Renderer renderer, MaskInteraction masking, in Frustum view)
    {
        _reaching.Clear();
        foreach (SpriteMask mask in _enabled)
        {
            if (mask.AppliesTo(renderer.Entry!) && view.Shows(mask)) _reaching.Add(mask);
        }

        bool showsInside = masking == MaskInteraction.Inside;
        if (_reaching.Count == 0) return !showsInside;
        if (!IsDrawn()) DrawShapes(sink);
        sink.Shading = showsInside ? Shading.InsideMask : Shading.OutsideMask;
        return true;
    }

    private static bool IsDrawn()
    {
        if (_reaching.Count != _drawn.Count) return false;
        for (int i = 0; i < _drawn.Count; i++)
        {
            if (!ReferenceEquals(_reaching[i], _drawn[i])) return false;
        }

        return true;
    }

    private static void DrawShapes(GeometrySink sink)
    {
        var (width, height) = (Screen.Width, Screen.Height); // stretched over any viewport, so all cameras can share it
        sink.Flush(); // what waits there is masked by the shapes drawn before
        if (_cover == null || (_cover.Width, _cover.Height) != (width, height))
        {
            Object.DestroyNow(_cover);
            _cover = new RenderTexture(width, height) { Name = "Sprite masks" };
        }

        _cover.Clear(default);
        sink.Mask = _cover.PrepareAsTarget()!.Value;
        var shapes = sink.OpenForSameCamera(new DrawPass(sink.Mask, new IntRect(0, 0, width, height), sink.Pass.Projection, Mask: 0));
        shapes.Shading = Shading.MaskShape;
        foreach (SpriteMask mask in _reaching) mask.DrawShape(shapes);
        shapes.Close();

        _drawn.Clear();
        _drawn.AddRange(_reaching);
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _enabled.Clear();
        _reaching.Clear();
        _drawn.Clear();
        _cover = null;
    }
}
