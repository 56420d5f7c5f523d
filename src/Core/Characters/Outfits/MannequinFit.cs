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
        var box = collider as BoxCollider2D;
        bool isOriginalKept = outfit.originalDraggableCollider.LengthSquared() >= LEAST_SQUARED_LENGTH;
        if (!isOriginalKept) outfit.originalDraggableCollider = new Vector4(collider.Offset, box?.Size.X ?? 0, box?.Size.Y ?? 0);
        outfit.yOffsetInHand = draggable.yOffsetInHand;

        SpriteRenderer[] seen = [.. pictures.Where(picture => picture != null && picture.IsEnabled && picture.GameObject.IsActiveSelf)!];
        Rect around = outfit.CalculateBoundsFromRenderers(seen);
        Vector2 middle = new(around.X, around.Y); // this method returns rectangles whose x and y are their middle
        collider.Offset = middle - collider.Transform.PositionXY;
        box?.Size = new Vector2(around.Width, around.Height);
        draggable.yOffsetInHand = 0; // a garment that a finger pulls off isn't lifted above the finger
    }

    /// <summary>Gives the garment its own values back.</summary>
    public static void Restore(OutfitBase outfit)
    {
        if (outfit.Owner is not { } draggable || draggable.draggableCollider.OrNone() is not { } collider) return;
        Vector4 original = outfit.originalDraggableCollider;
        collider.Offset = new Vector2(original.X, original.Y);
        (collider as BoxCollider2D)?.Size = new Vector2(original.Z, original.W);
        outfit.originalDraggableCollider = default;
        draggable.yOffsetInHand = outfit.yOffsetInHand;
    }
}
