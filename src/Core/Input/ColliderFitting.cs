namespace Framework.Core;

/// <summary>Makes the colliders of things as large as their pictures, so that a finger touches what a child sees.</summary>
internal static class ColliderFitting
{
    /// <summary>The least width and height of a touch area, in units. Anything smaller would be hard to touch.</summary>
    public const float SMALLEST_SIZE = 0.44f;

    private static readonly Vector2 _supportSize = new(0.05f, 0.1f);

    /// <summary>
    /// Fits a box or a circle to the pictures of its owner, as they are while the owner stands upright. Without pictures, the collider
    /// stays as it is. That of a very low thing reaches up beyond its pictures.
    /// </summary>
    public static void FitToPictures(Collider2D? collider, Component owner)
    {
        Quaternion rotation = owner.Transform.Rotation;
        owner.Transform.Rotation = Quaternion.Identity;
        Rect pictures = owner.CalculateBoundsFromRenderers();
        owner.Transform.Rotation = rotation;
        if (collider == null || pictures.Size == Vector2.Zero || float.IsNaN(pictures.X + pictures.Y)) return;

        Vector2 size = Vector2.Max(pictures.Size, new Vector2(SMALLEST_SIZE));
        Vector2 centre = new(pictures.X, pictures.Y);
        Vector2 upwards = new(0, (size.Y - pictures.Height) / 2);
        collider.Offset = centre + upwards - owner.Transform.PositionXY;
        if (collider is BoxCollider2D box) box.Size = size;
        else if (collider is CircleCollider2D circle) circle.Radius = (size.X + size.Y) / 4;
    }

    /// <summary>Makes the support collider, on which a thing stands, a small box at the bottom of the main collider.</summary>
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
        float halfHeight = main switch { BoxCollider2D box => box.Size.Y / 2, CircleCollider2D circle => circle.Radius, _ => -1 };
        foot.Offset = main.Offset - new Vector2(0, halfHeight - _supportSize.Y / 2);
    }
}
