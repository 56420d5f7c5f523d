namespace Engine;

/// <summary>One of nine places in a box, row by row from the upper left.</summary>
public enum TextAnchor
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>How lines of different lengths stand under each other.</summary>
public enum TextAlignment { Left, Center, Right }

internal static class TextAnchors
{
    /// <summary>The share of the spare room that lies to the left (x) and above (y).</summary>
    public static Vector2 PositionInBox(this TextAnchor anchor) => new Vector2((int)anchor % 3, (int)anchor / 3) / 2;

    public static TextAlignment Alignment(this TextAnchor anchor) => (TextAlignment)((int)anchor % 3);
}
