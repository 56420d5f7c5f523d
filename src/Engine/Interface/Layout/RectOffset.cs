namespace Engine;

/// <summary>Margins on the four sides of a rectangle.</summary>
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

    public int Horizontal => Left + Right;

    public int Vertical => Top + Bottom;

    internal int Total(Axis axis) => axis == Axis.Horizontal ? Horizontal : Vertical;

    internal int Leading(Axis axis) => axis == Axis.Horizontal ? Left : Top;
}
