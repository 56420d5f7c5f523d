using Content;

namespace Play;

/// <summary>
/// Finds out where a finger can touch a thing, and what hides it. For this, 25 points of the thing's touch area are tried: a press at a
/// point gets whatever is in front there.
/// </summary>
public static class Reach
{
    /// <summary>Where the tried points lie along each side of the touch area, whose length is 1.</summary>
    private static readonly float[] _triedShares = [0.5f, 0.3f, 0.7f, 0.1f, 0.9f];

    /// <summary>
    /// The size of the menu's round button, which always covers the room's upper left corner, however far the room slides.
    /// </summary>
    private static readonly float _menuButtonSize = Board.Units(120);

    /// <summary>
    /// Returns the touchable point that is nearest to the middle of all touchable points, or null if the thing is hidden completely.
    /// </summary>
    public static Vector2? FindTouchableSpot(IBlocker target)
    {
        List<Vector2> spots = [.. FindTouchableSpots(target)];
        if (spots.Count == 0) return null;
        Vector2 middle = spots.Aggregate((sum, spot) => sum + spot) / spots.Count;
        return spots.MinBy(spot => Vector2.Distance(spot, middle));
    }

    /// <summary>Returns those of the 25 tried points at which a press gets the thing.</summary>
    public static IEnumerable<Vector2> FindTouchableSpots(IBlocker target)
    {
        InputManager input = ManagerRunner.Find<InputManager>()!;
        Room room = ManagerRunner.Find<RoomManager>()!.CurrentRoom!;
        var menuButton = new Rect(room.LeftLimit, room.UpperLimit - _menuButtonSize, _menuButtonSize, _menuButtonSize);
        Bounds box = target.GetCollider()!.Bounds;
        return _triedShares.SelectMany(y => _triedShares.Select(x => box.Min.XY() + box.Size.XY() * new Vector2(x, y)))
            .Where(spot => room.Shows(spot) && !menuButton.Contains(spot))
            .Where(spot => ReferenceEquals(input.GetObjectAtPosition(spot), target));
    }

    /// <summary>Finds what gets a press at the middle of a thing: something in front of it, or the thing itself.</summary>
    public static IInput? FindHider(IBlocker target) =>
        ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(target.GetCollider()!.Bounds.Center.XY());

    /// <summary>Says in words what hides a thing, for the message of an assertion.</summary>
    public static string DescribeHider(IBlocker target) =>
        FindHider(target) is { } hider && !ReferenceEquals(hider, target) ? NameOf(hider) : "the round menu or the room's edge";

    /// <summary>Returns the path of a component's object and its position in the place, in pixels from the upper left corner.</summary>
    public static string NameOf(object part)
    {
        Transform at = ((Component)part).Transform;
        float leftEnd = ManagerRunner.Find<RoomManager>()!.CurrentRoom?.LeftLimit ?? 0;
        return $"{at.Path} ({Board.Pixels(at.X - leftEnd):0}, {Board.HEIGHT - Board.Pixels(at.Y):0})";
    }
}
