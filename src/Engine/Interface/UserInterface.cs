namespace Engine;

/// <summary>Knows all canvases, finds what lies under a finger, and does the work that the interface needs in each frame.</summary>
public static class UserInterface
{
    internal static List<Canvas> Canvases { get; } = [];

    /// <summary>Returns whether the interface would take a finger at this position, so that it doesn't reach the room.</summary>
    public static bool IsOver(Vector2 screenPosition) => HitAt(screenPosition) is not null;

    /// <summary>
    /// Returns whether the interface took a finger when it came down. This stays true until the finger leaves, even if the pressed button
    /// has vanished since.
    /// </summary>
    public static bool HasCaptured(int fingerId) => PointerDispatch.Find(fingerId) is not null;

    /// <summary>Returns the front-most graphic that takes fingers at this position.</summary>
    public static Graphic? HitAt(Vector2 screenPosition)
    {
        using var hits = new PooledList<Graphic>();
        return HitAll(screenPosition, hits.List) is [var frontmost, ..] ? frontmost : null;
    }

    /// <summary>
    /// Empties the list, and fills it with all graphics that take fingers at this position. The front-most one comes first.
    /// </summary>
    /// <returns>The same list.</returns>
    public static List<Graphic> HitAll(Vector2 screenPosition, List<Graphic> hits)
    {
        hits.Clear();
        FitCanvases();
        using var canvases = new PooledList<Canvas>();
        foreach (Canvas canvas in Canvases)
        {
            if (canvas.IsDrawnSeparately) canvases.List.Add(canvas);
        }
        canvases.List.Sort(static (a, b) => a.FrontRank.CompareTo(b.FrontRank));
        foreach (Canvas canvas in canvases.List) AddHits(canvas, screenPosition, hits);
        hits.Reverse();
        return hits;
    }

    /// <summary>Converts a position on the screen to the own space of an object on a canvas.</summary>
    /// <returns>False if the object is on no canvas, or has a scale of 0.</returns>
    public static bool TryScreenToLocal(Transform transform, Vector2 screenPosition, out Vector2 local)
    {
        local = default;
        if (IsFlat(transform) || FindPointOnPlane(transform, screenPosition) is not { } world) return false;
        local = transform.ToLocal(world).XY();
        return true;
    }

    /// <summary>Passes the fingers of this frame to buttons and other controls. Called before the game's own code.</summary>
    internal static void ProcessInput()
    {
        FitCanvases(); // the size of the window may have changed
        PointerDispatch.Run();
    }

    /// <summary>
    /// Brings the layout up to date, and finds out which graphics are hidden by masks. Called just before the frame is drawn.
    /// </summary>
    internal static void PrepareFrame()
    {
        FitCanvases();
        GlyphAtlas.ClearIfFull();
        foreach (Canvas canvas in Canvases)
        {
            if (canvas.IsRunning && canvas.Root == canvas) Layout.Rebuild(canvas.RectTransform);
        }

        // All graphics are collected before the first event: its listeners may add or remove objects.
        using var graphics = new PooledList<ShownGraphic>();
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

    /// <summary>Adds the graphics of one canvas that take fingers at this position, those at the back first.</summary>
    private static void AddHits(Canvas canvas, Vector2 screenPosition, List<Graphic> hits)
    {
        if (FindPointOnPlane(canvas.Transform, screenPosition) is not { } world) return;
        using var graphics = new PooledList<ShownGraphic>();
        foreach (var (graphic, clip) in ShownGraphic.Collect(canvas, graphics.List))
        {
            if (!graphic.TakesHits || IsFlat(graphic.Transform)) continue;
            bool isCutOff = clip is { } visible && !visible.Contains(world.XY());
            if (!isCutOff && graphic.IsHitAt(graphic.Transform.ToLocal(world).XY())) hits.Add(graphic);
        }
    }

    /// <summary>
    /// Returns the point in the world where an object on a canvas, thought of as an endless plane, is seen at this position.
    /// </summary>
    private static Vector3? FindPointOnPlane(Transform transform, Vector2 screenPosition)
    {
        Canvas? root = Canvas.Containing(transform)?.Root;
        if (root?.Mode == CanvasMode.Overlay) return screenPosition.WithZ(transform.Z);
        if (root?.Camera is not { } camera) return null;

        Ray ray = camera.RayThrough(screenPosition);
        Vector3 normal = Vector3.Transform(Vector3.UnitZ, transform.Rotation);
        float distance = Vector3.Dot(transform.Position - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
        bool isSeen = float.IsFinite(distance) && distance >= 0; // not if the plane lies behind the camera, or is seen edge-on
        return isSeen ? ray.PointAt(distance) : null;
    }

    private static bool IsFlat(Transform transform) => transform.WorldScale is { X: 0 } or { Y: 0 };

    [WhenGameEnds]
    private static void Reset() => Canvases.Clear();
}
