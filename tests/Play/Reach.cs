using Content;

namespace Play;

/// <summary>Where a finger finds a thing.</summary>
public static class Reach
{
    private static readonly float[] _across = [0.5f, 0.3f, 0.7f, 0.1f, 0.9f];

    /// <summary>No slide of the room brings its upper left corner out from under the round menu's button.</summary>
    private static readonly float _menuWidth = Board.Units(120);

    /// <summary>A point of the room, amid all those at which a press gets it; none if it is all hidden.</summary>
    public static Vector2? FindTouchableSpot(IBlocker target)
    {
        List<Vector2> spots = [.. FindTouchableSpots(target)];
        if (spots.Count == 0) return null;
        Vector2 middle = spots.Aggregate((sum, spot) => sum + spot) / spots.Count;
        return spots.MinBy(spot => Vector2.Distance(spot, middle));
    }

    /// <summary>The same for all of the points that are looked at.</summary>
    public static IEnumerable<Vector2> FindTouchableSpots(IBlocker target)
    {
        InputManager input = ManagerRunner.Find<InputManager>()!;
        Room room = ManagerRunner.Find<RoomManager>()!.CurrentRoom!;
        var underTheMenu = new Rect(room.LeftLimit, room.UpperLimit - _menuWidth, _menuWidth, _menuWidth);
        Bounds box = target.GetCollider()!.Bounds;
        return _across.SelectMany(y => _across.Select(x => box.Min.XY() + box.Size.XY() * new Vector2(x, y)))
            .Where(spot => room.Shows(spot) && !underTheMenu.Contains(spot))
            .Where(spot => ReferenceEquals(input.GetObjectAtPosition(spot), target));
    }

    /// <summary>What takes the press that is meant for its middle.</summary>
    public static IInput? FindHider(IBlocker target) =>
        ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(target.GetCollider()!.Bounds.Center.XY());

    /// <summary>The same in words.</summary>
    public static string DescribeHider(IBlocker target) =>
        FindHider(target) is { } hider && !ReferenceEquals(hider, target) ? NameOf(hider) : "the round menu or the room's edge";

    /// <summary>Its path, and where on the board it is.</summary>
    public static string NameOf(object part)
    {
        Transform at = ((Component)part).Transform;
        float leftEnd = ManagerRunner.Find<RoomManager>()!.CurrentRoom?.LeftLimit ?? 0;
        return $"{at.Path} ({Board.Pixels(at.X - leftEnd):0}, {Board.HEIGHT - Board.Pixels(at.Y):0})";
    }
}
