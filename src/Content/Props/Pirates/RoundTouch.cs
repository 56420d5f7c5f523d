namespace Content.Pirates;

internal static class RoundTouch
{
    /// <summary>Takes touches in a circle, given by its middle and its radius in pixels.</summary>
    public static Piece Round(this Piece piece, float x, float y, float radius)
    {
        CircleCollider2D area = piece.Add<CircleCollider2D>();
        (area.IsTrigger, area.Offset, area.Radius) = (true, Board.Offset(x, y), Board.Units(radius));
        Clickable touch = piece.Add<Clickable>();
        (touch.clickableCollider, touch.shouldIgnoreBackground) = (area, false);
        return piece;
    }
}
