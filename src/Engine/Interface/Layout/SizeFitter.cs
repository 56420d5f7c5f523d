namespace Engine;

/// <summary>Keeps a rectangle as large as its content: a strip grows with its pictures, a label with its text.</summary>
public class SizeFitter : LayoutController
{
    public bool FitsWidth;
    public bool FitsHeight;

    internal override void Arrange(Axis axis)
    {
        if (axis == Axis.Horizontal ? FitsWidth : FitsHeight)
            RectTransform.SetSize(axis, Layout.PreferredSize(RectTransform, axis));
    }
}
