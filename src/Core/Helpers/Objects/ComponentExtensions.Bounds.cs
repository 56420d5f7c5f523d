namespace Framework.Utility;

// Measures how large things are, and says in which order they are drawn. To measure something at a scale of 1, its scale is really changed
// for a moment.
public static partial class ComponentExtensions
{
    private const int FRONT_ORDER = 31000; // the sorting order of things below the lower edge of a room
    private const float ROOM_HEIGHT = 7.68f; // units
    private const float EDGE_MARGIN = 0.001f; // units: is added to each height, so that a thing at the very edge is behind those below it
    private const float EMPTY_SIZE = 0.01f; // units: the size of a thing without colliders

    /// <summary>
    /// Returns the sorting order of a thing by the height at which it stands. What stands lower is nearer to the child, and is drawn in
    /// front.
    /// </summary>
    public static int GetOrderByY(float y)
    {
        if (y < 0) return FRONT_ORDER;
        float shareOfHeight = (y + EDGE_MARGIN) / ROOM_HEIGHT;
        return (int)((1 - shareOfHeight) * FRONT_ORDER);
    }

    /// <summary>Returns the part of the world that the main camera shows.</summary>
    public static Rect CalculateMainCameraBounds()
    {
        if (Camera.Main is not { } camera) return default;
        Vector2 half = new Vector2(camera.Aspect, 1) * camera.OrthographicSize;
        return new Rect(camera.Transform.PositionXY - half, half * 2);
    }

    /// <summary>
    /// Returns whether something is between the left and the right edge of the main camera's view, at least in part. Its height doesn't
    /// count: what has sunk below the view, or risen above it, is still there for the child.
    /// </summary>
    public static bool IsInView(this Component self)
    {
        if (!self.GameObject.IsActiveInHierarchy) return false;
        Rect view = CalculateMainCameraBounds();
        Rect box = self.FindBoxOfPictures();
        return box.Max.X > view.Min.X && box.Min.X < view.Max.X;
    }

    /// <summary>Returns the box around the colliders on an object and its descendants, as if the object had a scale of 1.</summary>
    /// <param name="predicate">Says which colliders count. By default, all do.</param>
    /// <returns>The box in the world. Without colliders, it is a tiny one at the object's position.</returns>
    public static Bounds GetPhysicsBounds(
        this Component self, Predicate<Collider2D>? predicate = null, bool includeInactives = false)
    {
        using var measuring = new AtFullSize(self.Transform);
        return BoundsOfColliders(self, predicate, includeInactives);
    }

    /// <summary>
    /// Returns the box around the colliders on an object and its descendants, at the object's present scale. Inactive objects count too.
    /// </summary>
    public static Bounds GetPhysicsBounds(this GameObject self, Predicate<Collider2D>? predicate = null) =>
        BoundsOfColliders(self, predicate, includeInactive: true);

    /// <summary>
    /// Returns the rectangle around the sprites on an object and its descendants, as if the object had a scale of 1. It also contains the
    /// pivots of the sprites. For a <see cref="GameObject"/>, renderers that are switched off don't count. For a component, they do.
    /// </summary>
    /// <param name="customRenderer">If it is given, only this one counts. The object must have sprites below it nevertheless.</param>
    /// <returns>
    /// A rectangle <b>whose x and y are its middle</b>, and not its corner as usual: use <see cref="FindBoxOfPictures"/> for that. Without
    /// renderers, it is empty.
    /// </returns>
    public static Rect CalculateBoundsFromRenderers(this SceneObject self, SpriteRenderer? customRenderer = null) =>
        WithMiddleAsOrigin(FindBoundsOfSprites(self, customRenderer));

    /// <summary>Returns the rectangle around some sprites, as if the object had a scale of 1.</summary>
    /// <inheritdoc cref="CalculateBoundsFromRenderers(SceneObject, SpriteRenderer?)" path="/returns"/>
    public static Rect CalculateBoundsFromRenderers(this Component self, SpriteRenderer[] renderers) =>
        renderers.Length == 0 ? default : WithMiddleAsOrigin(BoundsOfSprites(self, [.. renderers], Counts));

    /// <summary>Returns the box around the sprites on an object and its descendants, as if the object had a scale of 1.</summary>
    /// <returns>A usual rectangle, whose x and y are its lower left corner. Without renderers, it is empty.</returns>
    internal static Rect FindBoxOfPictures(this SceneObject self)
    {
        Bounds found = FindBoundsOfSprites(self);
        Vector2 size = found.Size.XY();
        return new Rect(found.Center.XY() - size / 2, size);
    }

    private static Rect WithMiddleAsOrigin(Bounds bounds) => new(bounds.Center.XY(), bounds.Size.XY());

    /// <summary>
    /// Returns whether a sprite belongs to the size of its object. Glows, for example, are on a layer that doesn't count.
    /// </summary>
    private static bool Counts(SpriteRenderer renderer) =>
        renderer != null && renderer.GameObject.Layer is not (LayerTable.IGNORE_BOUNDS or LayerTable.TRANSPARENT_FX);

    private static Bounds BoundsOfColliders(SceneObject self, Predicate<Collider2D>? predicate, bool includeInactive)
    {
        using var colliders = new PooledList<Collider2D>();
        Bounds? all = null;
        foreach (Collider2D collider in self.GetComponentsBelow(colliders.List, includeInactive))
        {
            bool counts = predicate?.Invoke(collider) ?? true;
            if (counts) all = all?.Including(collider.Bounds) ?? collider.Bounds;
        }
        return all ?? new Bounds(self.Transform.Position, new Vector3(EMPTY_SIZE));
    }

    private static Bounds FindBoundsOfSprites(SceneObject self, SpriteRenderer? customRenderer = null)
    {
        using var renderers = new PooledList<SpriteRenderer>();
        if (self.GetComponentsBelow(renderers.List).Count == 0) return default;
        if (customRenderer != null) return BoundsOfSprites(self, [customRenderer], static _ => true);
        if (self is GameObject) return BoundsOfSprites(self, renderers.List, static renderer => renderer.IsEnabled && Counts(renderer));
        return BoundsOfSprites(self, renderers.List, Counts);
    }

    private static Bounds BoundsOfSprites(SceneObject self, List<SpriteRenderer> renderers, Predicate<SpriteRenderer> counts)
    {
        using var measuring = new AtFullSize(self.Transform);
        Bounds? all = null;
        foreach (SpriteRenderer renderer in renderers)
        {
            if (!counts(renderer) || renderer.Sprite == null) continue;
            Bounds own = BoundsOfSprite(renderer);
            all = all?.Including(own) ?? own;
        }

        // Without sprites, this is a point at the thing's position. Other things may be placed by the result, so it must be a real
        // position.
        return all ?? new Bounds(self.Transform.Position, default);
    }

    private static Bounds BoundsOfSprite(SpriteRenderer renderer)
    {
        Bounds local = renderer.Sprite!.Bounds;
        local.Center *= new Vector3(renderer.FlipX ? -1 : 1, renderer.FlipY ? -1 : 1, 1);
        return local.Transformed(renderer.Transform.LocalToWorld).Including(renderer.Transform.Position);
    }

    /// <summary>Sets the scale of an object to 1 until this is disposed of.</summary>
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
