namespace Framework.Extensions;

/// <summary>
/// Changes where a finger can take hold of a garment while it is on a mannequin: wherever the garment is seen, and not only where it would
/// lie folded.
/// </summary>
internal static class MannequinFit
{
    private const float EMPTY = 1e-10f; // the squared length below which no original values are kept

    /// <param name="pictures">The copies of the garment's pictures on the mannequin.</param>
    public static void Fit(OutfitBase outfit, IEnumerable<SpriteRenderer?> pictures)
    {
        if (outfit.Owner is not { draggableCollider: { } collider } draggable) return;
        var box = collider as BoxCollider2D;
        bool isOriginalKept = outfit.originalDraggableCollider.LengthSquared() >= EMPTY;
        if (!isOriginalKept) outfit.originalDraggableCollider = new Vector4(collider.Offset, box?.Size.X ?? 0, box?.Size.Y ?? 0);

        SpriteRenderer[] seen = [.. pictures.Where(picture => picture != null && picture.IsEnabled && picture.GameObject.IsActiveSelf)!];
        Rect around = outfit.CalculateBoundsFromRenderers(seen);
        collider.Offset = new Vector2(around.X, around.Y) - collider.Transform.PositionXY;
        box?.Size = new Vector2(around.Width, around.Height);
        outfit.yOffsetInHand = draggable.yOffsetInHand;
        draggable.yOffsetInHand = 0;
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
