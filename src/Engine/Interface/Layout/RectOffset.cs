namespace Engine;

/// <summary>Distances at the four sides of a rectangle.</summary>
public class RectOffset
{
    public int Left;
    public int Right;
    public int Top;
    public int Bottom;

    public RectOffset() { }

    public RectOffset(int left, int right, int top, int bottom)
    {
        Left = left;
        Right = right;
        Top = top;
        Bottom = bottom;
    }

    /// <summary>The distances at the left and the right together.</summary>
    public int Horizontal => Left + Right;

    /// <summary>The distances at the top and the bottom together.</summary>
    public int Vertical => Top + Bottom;

    internal int Total(Axis axis) => axis == Axis.Horizontal ? Horizontal : Vertical;

    /// <summary>Returns the distance at the side where layouts begin: the left, or the top.</summary>
    internal int Leading(Axis axis) => axis == Axis.Horizontal ? Left : Top;
}
