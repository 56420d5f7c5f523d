namespace Engine;

/// <summary>
/// Cuts sprites to the shapes of sprite masks. Before a masked sprite is drawn, the shapes of all masks that apply to it are drawn
/// into one texture, and the graphics card looks up in that texture where the sprite shows.
/// </summary>
internal static class Masks
{
    private static readonly List<SpriteMask> _enabled = [];
    private static readonly List<SpriteMask> _applying = []; // to the sprite that is being drawn
    private static readonly List<SpriteMask> _drawn = []; // those whose shapes are in the texture now
    private static RenderTexture? _shapes;

    public static void Add(SpriteMask mask) => _enabled.Add(mask);

    public static void Remove(SpriteMask mask) => _enabled.Remove(mask);

    /// <summary>
    /// Forgets the drawn shapes before a camera draws, because it sees them elsewhere than the camera before. Masks don't move while one
    /// camera draws.
    /// </summary>
    public static void BeginCamera() => _drawn.Clear();

    /// <summary>Gives the sink the shapes of the masks that apply to a renderer.</summary>
    /// <returns>The shading with which to draw the renderer; null if nothing of it can show, so that it need not be drawn.</returns>
    public static Shading? Prepare(GeometrySink sink, Renderer renderer, MaskInteraction masking, in Frustum view)
    {
        _applying.Clear();
        foreach (SpriteMask mask in _enabled)
        {
            if (mask.AppliesTo(renderer.Entry!) && view.Shows(mask)) _applying.Add(mask);
        }

        bool showsInside = masking == MaskInteraction.Inside;
        if (_applying.Count == 0) return showsInside ? null : Shading.Plain;
        if (!AreShapesDrawn()) DrawShapes(sink);
        return showsInside ? Shading.InsideMask : Shading.OutsideMask;
    }

    // Both lists have the order of _enabled, so they can be compared one by one.
    private static bool AreShapesDrawn()
    {
        if (_applying.Count != _drawn.Count) return false;
        for (int i = 0; i < _drawn.Count; i++)
        {
            if (!ReferenceEquals(_applying[i], _drawn[i])) return false;
        }

        return true;
    }

    private static void DrawShapes(GeometrySink sink)
    {
        // What the sink holds still needs the former shapes, so it is drawn before they are cleared.
        sink.Flush();

        // The card stretches the texture over any viewport, so one of the window's size will do for all cameras.
        int width = Screen.Width;
        int height = Screen.Height;
        if (_shapes == null || (_shapes.Width, _shapes.Height) != (width, height))
        {
            Object.DestroyNow(_shapes);
            _shapes = new RenderTexture(width, height) { Name = "Sprite masks" };
        }

        _shapes.Clear(default);
        sink.Mask = _shapes.PrepareAsTarget()!.Value; // null only without a graphics card, and then nothing is drawn
        var pass = new DrawPass(sink.Mask, new IntRect(0, 0, width, height), sink.Pass.Projection, Mask: 0); // shapes are not cut
        var shapeSink = sink.OpenForSameCamera(pass);
        shapeSink.Shading = Shading.MaskShape;
        foreach (SpriteMask mask in _applying) mask.DrawShape(shapeSink);
        shapeSink.Close();

        _drawn.Clear();
        _drawn.AddRange(_applying);
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _enabled.Clear();
        _applying.Clear();
        _drawn.Clear();
        _shapes = null; // GraphicsCard frees all textures at the end of the game
    }
}
