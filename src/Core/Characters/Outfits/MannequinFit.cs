namespace Framework.Extensions;

/// <summary>
/// Changes where a finger can take hold of a garment while it is on a mannequin: wherever the garment is seen, and not only where it would
/// lie folded. The garment itself keeps the original values meanwhile, because it may be saved there.
/// </summary>
internal static class MannequinFit
{
    private const float LEAST_SQUARED_LENGTH = 1e-10f; // of original values; if they are smaller, none are kept

    /// <summary>Fits a garment to a mannequin. <see cref="Restore"/> has to be called before it is fitted again.</summary>
    /// <param name="pictures">The copies of the garment's pictures on the mannequin.</param>
    public static void Fit(OutfitBase outfit, IEnumerable<SpriteRenderer?> pictures)
    {
        if (outfit.Owner is not { draggableCollider: { } collider } draggable) return;
        KeepOriginal(outfit, collider);
        outfit.yOffsetInHand = draggable.yOffsetInHand;

        SpriteRenderer[] seen = [.. pictures.Where(picture => picture != null && picture.IsEnabled && picture.GameObject.IsActiveSelf)!];
        Rect around = outfit.CalculateBoundsFromRenderers(seen);
        Vector2 middle = new(around.X, around.Y); // this method returns rectangles whose x and y are their middle
        SetTouchArea(collider, middle - collider.Transform.PositionXY, new Vector2(around.Width, around.Height));
        draggable.yOffsetInHand = 0; // a garment that a finger pulls off isn't lifted above the finger
    }

    /// <summary>Gives the garment its own values back.</summary>
    public static void Restore(OutfitBase outfit)
    {
        if (outfit.Owner is not { } draggable || draggable.draggableCollider.OrNone() is not { } collider) return;
        Vector4 original = outfit.originalDraggableCollider;
        SetTouchArea(collider, new Vector2(original.X, original.Y), new Vector2(original.Z, original.W));
        outfit.originalDraggableCollider = default;
        draggable.yOffsetInHand = outfit.yOffsetInHand;
    }

    /// <summary>Keeps the garment's own touch area, unless that was kept before the room was saved.</summary>
    private static void KeepOriginal(OutfitBase outfit, Collider2D collider)
    {
        bool isKept = outfit.originalDraggableCollider.LengthSquared() >= LEAST_SQUARED_LENGTH;
        if (isKept) return;
        Vector2 size = (collider as BoxCollider2D)?.Size ?? default;
        outfit.originalDraggableCollider = new Vector4(collider.Offset, size.X, size.Y);
    }

    /// <param name="size">Only boxes have a size. Other colliders are just moved.</param>
    private static void SetTouchArea(Collider2D collider, Vector2 offset, Vector2 size)
    {
        collider.Offset = offset;
        (collider as BoxCollider2D)?.Size = size;
    }
}
