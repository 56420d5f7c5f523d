namespace Engine;

/// <summary>
/// One of nine positions in a box. The numbers count row by row from the upper left; <see cref="TextAnchors"/> relies on that.
/// </summary>
public enum TextAnchor
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>How lines of different lengths are lined up with each other.</summary>
public enum TextAlignment { Left, Center, Right }

internal static class TextAnchors
{
    /// <summary>Returns the position in the box: from (0, 0) for the upper left corner to (1, 1) for the lower right one.</summary>
    public static Vector2 PositionInBox(this TextAnchor anchor)
    {
        int column = (int)anchor % 3;
        int row = (int)anchor / 3;
        return new Vector2(column, row) / 2;
    }

    /// <summary>Returns the alignment of lines that suits a text at this position: to the left for one at the left, and so on.</summary>
    public static TextAlignment LineAlignment(this TextAnchor anchor) => (TextAlignment)((int)anchor % 3);
}
