namespace Framework.Core;

// What somebody wears comes off by a finger on it. Beside it, a finger means whoever wears it.
public abstract partial class DraggableBase
{
    // The finger itself, and in units how far beside it small pictures are still hit.
    private static readonly Vector2[] _fingertip = [default, new(0.05f, 0), new(-0.05f, 0), new(0, 0.05f), new(0, -0.05f)];

    private bool IsWorn => GetComponent<SocketHandlerBase>()?.CurrentSocket is { } place && place.HasTag(SocketTagValues.Worn);

    bool IInput.IsMeantAt(Vector2 worldPosition) =>
        !IsWorn || GetComponentsBelow<SpriteRenderer>().Exists(picture => IsHit(picture, worldPosition));

    private static bool IsHit(SpriteRenderer picture, Vector2 finger)
    {
        Vector3 size = picture.Bounds.Size;
        bool isSmall = size.X * size.Y < ReachGuard.FINGERTIP * ReachGuard.FINGERTIP;
        return Array.Exists(isSmall ? _fingertip : _fingertip[..1], offset => picture.IsSolidAt(finger + offset));
    }
}
