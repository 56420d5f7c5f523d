namespace Framework.Core;

/// <summary>Makes the touch areas of things as large as their pictures, so that a finger touches what a child sees.</summary>
internal static class ColliderFitting
{
    /// <summary>The least width and height of a touch area, in units. Anything smaller would be hard to touch.</summary>
    public const float SMALLEST_SIZE = 0.44f;

    private static readonly Vector2 _supportSize = new(0.05f, 0.1f); // units: so narrow that a thing can stand at the end of a shelf

    /// <summary>
    /// Makes a box or circle as large as the pictures of its owner. Around very small pictures, the area is larger, and reaches up beyond
    /// them and not down. If there are no pictures, nothing changes.
    /// </summary>
    public static void FitToPictures(Collider2D? collider, Component owner)
    {
        (Vector2 middle, Vector2 picturesSize) = MeasureUpright(owner);
        bool isMeasurable = picturesSize != Vector2.Zero && !float.IsNaN(middle.X + middle.Y);
        if (collider == null || !isMeasurable) return;

        Vector2 size = Vector2.Max(picturesSize, new Vector2(SMALLEST_SIZE));
        Vector2 upwards = new(0, (size.Y - picturesSize.Y) / 2); // keeps the lower edge at the pictures' lower edge
        collider.Offset = middle + upwards - owner.Transform.PositionXY;
        if (collider is BoxCollider2D box) box.Size = size;
        else if (collider is CircleCollider2D circle) circle.Radius = (size.X + size.Y) / 4; // half of the mean of width and height
    }

    /// <summary>
    /// Fits the support collider, with which a thing stands on others. It becomes a small box at the lower edge of the main collider.
    /// </summary>
    public static void FitSupport(Collider2D? support, Collider2D? main)
    {
        if (support == null) return;
        if (support is not BoxCollider2D foot)
        {
            Debug.LogError("Only Boxcollider2D is supported as SupportCollider for Draggables.", support);
            return;
        }
        foot.Size = _supportSize;
        if (main == null) return;
        float halfHeight = main switch
        {
            BoxCollider2D box => box.Size.Y / 2,
            CircleCollider2D circle => circle.Radius,
            _ => -1, // other shapes aren't used for things; their foot would be one unit above the middle
        };
        foot.Offset = main.Offset - new Vector2(0, halfHeight - _supportSize.Y / 2);
    }

    /// <summary>Measures the pictures of an object as they are while it stands upright.</summary>
    /// <returns>The middle of the pictures in the world, and their size.</returns>
    private static (Vector2 Middle, Vector2 Size) MeasureUpright(Component owner)
    {
        Quaternion rotation = owner.Transform.Rotation;
        owner.Transform.Rotation = Quaternion.Identity;
        Rect pictures = owner.CalculateBoundsFromRenderers();
        owner.Transform.Rotation = rotation;
        return (new Vector2(pictures.X, pictures.Y), pictures.Size); // this rectangle's x and y are its middle
    }
}
