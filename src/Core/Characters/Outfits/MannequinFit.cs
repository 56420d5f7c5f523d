namespace Framework.Extensions;

/// <summary>On a mannequin a garment is taken hold of wherever it is seen, not where it would lie folded.</summary>
internal static class MannequinFit
{
    public static void Fit(OutfitBase outfit, IEnumerable<SpriteRenderer?> pictures)
    {
        if (outfit.Owner is not { draggableCollider: { } collider } draggable) return;
        var box = collider as BoxCollider2D;
        if (outfit.originalDraggableCollider.LengthSquared() < 1e-10f)
            outfit.originalDraggableCollider = new Vector4(collider.Offset, box?.Size.X ?? 0, box?.Size.Y ?? 0);

        SpriteRenderer[] seen = [.. pictures.Where(it => it != null && it.IsEnabled && it.GameObject.IsActiveSelf)!];
        Rect around = outfit.CalculateBoundsFromRenderers(seen);
        collider.Offset = new Vector2(around.X, around.Y) - collider.Transform.PositionXY;
        box?.Size = new Vector2(around.Width, around.Height);
        outfit.yOffsetInHand = draggable.yOffsetInHand;
        draggable.yOffsetInHand = 0;
    }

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
