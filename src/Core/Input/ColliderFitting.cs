namespace Framework.Core;

/// <summary>Keeps the shape that a finger finds as large as the pictures that a child sees.</summary>
internal static class ColliderFitting
{
    /// <summary>In units: nothing smaller is easy to touch.</summary>
    public const float SMALLEST = 0.44f; // units

    private static readonly Vector2 _supportSize = new(0.05f, 0.1f);

    /// <summary>
    /// Centres the collider on the owner's pictures as they are while it stands upright, and sizes a box or a circle; without pictures
    /// it stays. What is lower than <see cref="SMALLEST"/> is touched above itself.
    /// </summary>
    public static void FitToPictures(Collider2D? collider, Component owner)
    {
        Quaternion turned = owner.Transform.Rotation;
        owner.Transform.Rotation = Quaternion.Identity;
        Rect pictures = owner.CalculateBoundsFromRenderers();
        owner.Transform.Rotation = turned;
        if (collider == null || pictures.Size == Vector2.Zero || float.IsNaN(pictures.X + pictures.Y)) return;

        Vector2 size = Vector2.Max(pictures.Size, new Vector2(SMALLEST));
        Vector2 centre = new(pictures.X, pictures.Y);
        collider.Offset = centre + new Vector2(0, (size.Y - pictures.Height) / 2) - owner.Transform.PositionXY;
        if (collider is BoxCollider2D box) box.Size = size;
        else if (collider is CircleCollider2D circle) circle.Radius = (size.X + size.Y) / 4;
    }

    /// <summary>Makes the support a small foot at the bottom of the main collider.</summary>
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
