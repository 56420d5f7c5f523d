namespace Framework.Utility;

// How large a thing is, and how far in front.
public static partial class ComponentExtensions
{
    // A sorting order; units.
    private const float FRONT_ORDER = 31000;
    private const float ROOM_HEIGHT = 7.68f;
    private const float SPECK = 0.01f;

    /// <summary>The sorting order of a thing that stands at that height: lower is nearer.</summary>
    public static int GetOrderByY(float y) => (int)(y < 0 ? FRONT_ORDER : ((y + 0.001f) / -ROOM_HEIGHT + 1) * FRONT_ORDER);

    /// <summary>The part of the world that the main camera sees.</summary>
    public static Rect CalculateMainCameraBounds()
    {
        if (Camera.Main is not { } camera) return default;
        Vector2 half = new Vector2(camera.Aspect, 1) * camera.OrthographicSize;
        return new Rect(camera.Transform.PositionXY - half, half * 2);
    }

    /// <summary>
    /// Whether the main camera sees some of it. Only sideways: it may have sunk, and what is above or below the view is still there
    /// for the child.
    /// </summary>
    public static bool IsInView(this Component self)
    {
        if (!self.GameObject.IsActiveInHierarchy) return false;
        Rect view = CalculateMainCameraBounds();
        Rect box = self.FindBoxOfPictures();
        return box.Max.X > view.Min.X && box.Min.X < view.Max.X;
    }

    /// <summary>The box around the accepted colliders on and below it, measured at scale 1; a speck if there are none.</summary>
    public static Bounds GetPhysicsBounds(
        this Component self, Predicate<Collider2D>? predicate = null, bool includeInactives = false)
    {
        using var measuring = new AtFullSize(self.Transform);
        return BoundsOfColliders(self, predicate, includeInactives);
    }

    /// <summary>The same at its present scale, inactive objects included.</summary>
    public static Bounds GetPhysicsBounds(this GameObject self, Predicate<Collider2D>? predicate = null) =>
        BoundsOfColliders(self, predicate, includeInactive: true);

    /// <summary>
    /// The rectangle around the sprites on and below it, or around one of them, measured at scale 1. <b>Its x and y are
    /// its centre.</b> Asked of an object, renderers that are switched off do not count; asked of a component, they do.
    /// </summary>
    public static Rect CalculateBoundsFromRenderers(this SceneObject self, SpriteRenderer? customRenderer = null)
    {
        using var renderers = new Scratch<SpriteRenderer>();
        if (self.GetComponentsBelow(renderers.List).Count == 0) return default;
        if (customRenderer != null) return BoundsOfSprites(self, [customRenderer], static _ => true);
        return BoundsOfSprites(self, renderers.List, self is GameObject ? static it => it.IsEnabled && Counts(it) : Counts);
    }

    /// <summary>The same for the given renderers.</summary>
    public static Rect CalculateBoundsFromRenderers(this Component self, SpriteRenderer[] renderers) =>
        renderers.Length == 0 ? default : BoundsOfSprites(self, [.. renderers], Counts);

    /// <summary>The rectangle around its sprites with its corner at x and y, so that its edges are where it says.</summary>
    internal static Rect FindBoxOfPictures(this SceneObject self)
    {
        Rect centred = self.CalculateBoundsFromRenderers();
        return new Rect(centred.Min - centred.Size / 2, centred.Size);
    }

    private static bool Counts(SpriteRenderer renderer) =>
        renderer != null && renderer.GameObject.Layer is not (LayerTable.IGNORE_BOUNDS or LayerTable.TRANSPARENT_FX);

    private static Bounds BoundsOfColliders(SceneObject self, Predicate<Collider2D>? predicate, bool includeInactive)
    {
        using var colliders = new Scratch<Collider2D>();
        Bounds? all = null;
        foreach (Collider2D collider in self.GetComponentsBelow(colliders.List, includeInactive))
        {
            if (predicate?.Invoke(collider) ?? true) all = all?.Including(collider.Bounds) ?? collider.Bounds;
        }
        return all ?? new Bounds(self.Transform.Position, new Vector3(SPECK));
    }

    private static Rect BoundsOfSprites(SceneObject self, List<SpriteRenderer> renderers, Predicate<SpriteRenderer> counts)
    {
        using var measuring = new AtFullSize(self.Transform);
        Bounds? all = null;
        foreach (SpriteRenderer renderer in renderers)
        {
            if (!counts(renderer) || renderer.Sprite == null) continue;
            Bounds local = renderer.Sprite.Bounds;
            local.Center *= new Vector3(renderer.FlipX ? -1 : 1, renderer.FlipY ? -1 : 1, 1);
            Bounds own = local.Transformed(renderer.Transform.LocalToWorld).Including(renderer.Transform.Position);
            all = all?.Including(own) ?? own;
        }
        // With nothing to measure, a point where the thing is: no number would send whatever is placed by it out of the world.
        Bounds found = all ?? new Bounds(self.Transform.Position, default);
        return new Rect(found.Center.XY(), found.Size.XY());
    }

    private readonly ref struct AtFullSize
    {
        private readonly Transform _measured;
        private readonly Vector3 _scale;

        public AtFullSize(Transform measured)
        {
            _measured = measured;
            _scale = measured.LocalScale;
            measured.LocalScale = Vector3.One;
        }

        public void Dispose() => _measured.LocalScale = _scale;
    }
}
