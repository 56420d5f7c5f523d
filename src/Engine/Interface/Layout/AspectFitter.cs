namespace Engine;

/// <summary>How an <see cref="AspectFitter"/> finds the size of its rectangle.</summary>
public enum AspectMode
{
    None,
    WidthControlsHeight,
    HeightControlsWidth,

    /// <summary>As large as possible inside the parent.</summary>
    FitInParent,

    /// <summary>As small as possible, but so large that it covers the parent.</summary>
    CoverParent,
}

/// <summary>Keeps the width and height of a rectangle in a fixed ratio, so that a picture in it is never squeezed.</summary>
public class AspectFitter : LayoutController
{
    public AspectMode Mode;

    /// <summary>Width divided by height.</summary>
    public float AspectRatio = 1;

    // Does the same for both axes, because each size follows from the other, which may have changed in either pass.
    internal override void Arrange(Axis axis)
    {
        if (!float.IsFinite(AspectRatio) || AspectRatio <= 0) return;
        RectTransform rectangle = RectTransform;
        switch (Mode)
        {
            case AspectMode.WidthControlsHeight:
                rectangle.SetSize(Axis.Vertical, rectangle.Size.X / AspectRatio);
                break;
            case AspectMode.HeightControlsWidth:
                rectangle.SetSize(Axis.Horizontal, rectangle.Size.Y * AspectRatio);
                break;
            case AspectMode.FitInParent or AspectMode.CoverParent when rectangle.Parent is RectTransform parent:
                FitToParent(rectangle, parent.Size);
                break;
        }
    }

    /// <summary>Sets the size, and puts the rectangle's anchors onto the corners of the parent.</summary>
    private void FitToParent(RectTransform rectangle, Vector2 parentSize)
    {
        float heightAtFullWidth = parentSize.X / AspectRatio;
        float height = Mode == AspectMode.FitInParent
            ? Math.Min(parentSize.Y, heightAtFullWidth)
            : Math.Max(parentSize.Y, heightAtFullWidth);
        rectangle.AnchorMin = Vector2.Zero;
        rectangle.AnchorMax = Vector2.One;
        rectangle.AnchoredPosition = Vector2.Zero;
        rectangle.SizeDelta = new Vector2(height * AspectRatio, height) - parentSize;
    }
}
