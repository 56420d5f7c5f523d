namespace Engine;

/// <summary>Makes a rectangle as large as its content, such as a text, or the children of a layout group on the same object.</summary>
public class SizeFitter : LayoutController
{
    public bool FitsWidth;
    public bool FitsHeight;

    internal override void Arrange(Axis axis)
    {
        bool fits = axis == Axis.Horizontal ? FitsWidth : FitsHeight;
        if (fits) RectTransform.SetSize(axis, Layout.PreferredSize(RectTransform, axis));
    }
}
