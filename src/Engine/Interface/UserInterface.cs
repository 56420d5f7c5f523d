namespace Engine;

/// <summary>All canvases together: what of them lies at a place on the screen.</summary>
public static class UserInterface
{
    internal static List<Canvas> Canvases { get; } = [];

    /// <summary>Whether a finger there would be taken by the interface, and so be no press on the world.</summary>
    public static bool IsOver(Vector2 screenPosition) => HitAt(screenPosition) is not null;

    /// <summary>Whether the interface took that finger when it came down, though what was pressed may have vanished at that.</summary>
    public static bool HasCaptured(int fingerId) => PointerDispatch.Find(fingerId) is not null;

    /// <summary>The front-most graphic that takes hits there.</summary>
    public static Graphic? HitAt(Vector2 screenPosition)
    {
        using var hits = new PooledList<Graphic>();
        return HitAll(screenPosition, hits.List) is [var first, ..] ? first : null;
    }

    /// <summary>Empties the list and fills it with all graphics that take hits there, front-most first.</summary>
    public static List<Graphic> HitAll(Vector2 screenPosition, List<Graphic> hits)
    {
        hits.Clear();
        FitCanvases();
        using var canvases = new PooledList<Canvas>();
        foreach (Canvas canvas in Canvases)
        {
            if (canvas.IsDrawnSeparately) canvases.List.Add(canvas);
        }
        canvases.List.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (Canvas canvas in canvases.List) AddHits(canvas, screenPosition, hits);
        hits.Reverse();
        return hits;
    }

    /// <summary>The point of a transform's plane at a place on the screen; false without a canvas, or at scale 0.</summary>
    public static bool TryScreenToLocal(Transform transform, Vector2 screenPosition, out Vector2 local)
    {
        local = default;
        if (IsFlat(transform) || OnPlane(transform, screenPosition) is not { } world) return false;
        local = transform.ToLocal(world).XY();
        return true;
    }

    /// <summary>The frame's first work on the interface: the window may have changed, and fingers have moved.</summary>
    internal static void ProcessInput()
    {
        FitCanvases();
        PointerDispatch.Run();
    }

    /// <summary>The last work before the picture: layout, and finding what the masks hide.</summary>
    internal static void PrepareFrame()
    {
        FitCanvases();
        GlyphAtlas.ClearIfFull();
        using var graphics = new PooledList<ShownGraphic>();
        foreach (Canvas canvas in Canvases)
        {
            if (canvas.IsRunning && canvas.Root == canvas) Layout.Rebuild(canvas.RectTransform);
        }
        foreach (Canvas canvas in Canvases)
        {
            if (canvas.IsDrawnSeparately) ShownGraphic.Collect(canvas, graphics.List);
        }
        foreach (var (graphic, clip) in graphics.List) graphic.OrNone()?.UpdateCulling(clip);
    }

    private static void FitCanvases()
    {
        foreach (Canvas canvas in Canvases) canvas.UpdateFit();
    }

    private static void AddHits(Canvas canvas, Vector2 screenPosition, List<Graphic> hits)
    {
        if (OnPlane(canvas.Transform, screenPosition) is not { } world) return;
        using var graphics = new PooledList<ShownGraphic>();
        foreach (var (graphic, clip) in ShownGraphic.Collect(canvas, graphics.List))
        {
            if (!graphic.TakesHits || IsFlat(graphic.Transform) || clip?.Contains(world.XY()) == false) continue;
            if (graphic.IsHitAt(graphic.Transform.ToLocal(world).XY())) hits.Add(graphic);
        }
    }

    private static Vector3? OnPlane(Transform transform, Vector2 screenPosition)
    {
        Canvas? root = Canvas.Containing(transform)?.Root;
        if (root?.Mode == CanvasMode.Overlay) return screenPosition.WithZ(transform.Z);
        if (root?.Camera is not { } camera) return null;

        Ray ray = camera.RayThrough(screenPosition);
        Vector3 normal = Vector3.Transform(Vector3.UnitZ, transform.Rotation);
        float distance = Vector3.Dot(transform.Position - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
        return float.IsFinite(distance) && distance >= 0 ? ray.PointAt(distance) : null;
    }

    private static bool IsFlat(Transform transform) => transform.WorldScale is { X: 0 } or { Y: 0 };

    [WhenGameEnds]
    private static void Reset() => Canvases.Clear();
}
