namespace Framework.Core;

// Which parts of the world the camera can show in this room. All positions are x or y in the world, in units.
public partial class Room
{
    /// <summary>The areas beyond the room's limits to which props take the camera, such as a sky or a second playing field.</summary>
    public Rect[] FurtherViews { get; set; } = [];

    /// <summary>
    /// The gap between two walls that meet in a corner. The camera passes the gap only while it turns from one wall to the other, so
    /// nothing may come to rest there.
    /// </summary>
    public (float Left, float Right)? Corner { get; set; }

    /// <summary>The part of an outdoor room that has a roof: no rain or snow falls there, and lamps light it as they do indoors.</summary>
    public (float Left, float Right)? Sheltered { get; set; }

    /// <summary>
    /// The greatest width that a view of this room may have: the width of the room. A view never shows both walls of a corner, so in a
    /// room with a corner, it is the width of the shorter wall.
    /// </summary>
    public float WidestView => Corner is { } corner
        ? MathF.Min(corner.Left - LeftLimit, RightLimit - corner.Right)
        : RightLimit - LeftLimit;

    /// <summary>Finds the area around a point that the camera can show without leaving it: the room, or one of its further views.</summary>
    /// <returns>None if the camera never shows the point.</returns>
    public Rect? FindView(Vector2 point)
    {
        (float left, float right) = FindEndsAround(point.X);
        var room = Rect.FromCorners(new Vector2(left, LowerLimit), new Vector2(right, UpperLimit));
        if (room.Contains(point)) return room;

        // A window that is wider than a further view also shows what lies to the left and to the right of it.
        float windowWidth = ComponentExtensions.CalculateMainCameraBounds().Width;
        foreach (Rect view in FurtherViews)
        {
            float extraWidth = MathF.Max(windowWidth - view.Width, 0);
            Rect shown = view with { X = view.X - extraWidth / 2, Width = view.Width + extraWidth };
            if (shown.Contains(point)) return shown;
        }
        return null;
    }

    /// <summary>Finds how far to the left and to the right the camera can go from a place: to the room's ends, or to the corner.</summary>
    public (float Left, float Right) FindEndsAround(float x)
    {
        if (Corner is not { } corner) return (LeftLimit, RightLimit);
        return x < (corner.Left + corner.Right) / 2 ? (LeftLimit, corner.Left) : (corner.Right, RightLimit);
    }

    /// <summary>Whether a place lies below the roof of an outdoor room.</summary>
    public bool IsSheltered(float x) => Sheltered is var (left, right) && left < x && x < right;

    /// <summary>Whether the camera can show a point. A thing that lies anywhere else is out of the child's reach.</summary>
    public bool Shows(Vector2 point) => FindView(point) is not null;
}
