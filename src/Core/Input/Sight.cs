namespace Framework.Core;

/// <summary>Tells where a thing is seen, for a child takes hold of what it sees.</summary>
internal static class Sight
{
    private const float SMALL = 1.01f * ReachGuard.FINGERTIP, FELT = ReachGuard.FINGERTIP / 4;

    // Where a finger feels for things to carry: right under its middle, then around that.
    private static readonly Vector2[] _fingertip =
        [default, .. Enumerable.Range(0, 8).Select(i => FELT * Vectors.Direction(i * MathF.PI / 4))];

    /// <summary>
    /// Whether a finger there is on a picture of its own, not only in the area around them. All of an area counts that is as small as
    /// a fingertip, and so was made to be hit easily, or that has no picture.
    /// </summary>
    public static bool IsSeenAt(this IBlocker thing, Vector2 finger)
    {
        if (thing is not Component part || thing.GetCollider().OrNone() is not { } area) return true;
        Vector3 size = area.Bounds.Size;
        return MathF.Min(size.X, size.Y) <= SMALL ||
            IsOnPicture(part.Transform, finger, thing is Draggable ? _fingertip : _fingertip.AsSpan(0, 1)) is not false;
    }

    // None without a picture. A part that takes touches itself is a thing of its own.
    private static bool? IsOnPicture(Transform part, Vector2 finger, ReadOnlySpan<Vector2> fingertip)
    {
        bool? isOnPicture = null;
        if (part.GetComponent<SpriteRenderer>() is { } picture)
        {
            if (IsOn(picture, finger, fingertip)) return true;
            isOnPicture = false;
        }
        for (int i = 0; i < part.ChildCount; i++)
        {
            Transform child = part.GetChild(i);
            if (child.GameObject is { IsActiveSelf: false } or { Layer: LayerTable.IGNORE_BOUNDS }) continue; // a beam, a glint on glass
            if (child.GetComponent<IInput>() is not null) continue;
            if (IsOnPicture(child, finger, fingertip) is not { } isThere) continue;
            if (isThere) return true;
            isOnPicture = false;
        }
        return isOnPicture;
    }

    private static bool IsOn(SpriteRenderer picture, Vector2 finger, ReadOnlySpan<Vector2> fingertip)
    {
        Bounds box = picture.Bounds;
        if (Vector2.Distance(finger, Vector2.Clamp(finger, box.Min.XY(), box.Max.XY())) > FELT) return false; // quickly, as most are

        foreach (Vector2 offset in fingertip)
        {
            if (picture.IsSolidAt(finger + offset)) return true;
        }
        return false;
    }
}
