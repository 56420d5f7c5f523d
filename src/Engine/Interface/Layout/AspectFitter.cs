namespace Engine;

public enum AspectMode { None, WidthControlsHeight, HeightControlsWidth, FitInParent, CoverParent }

/// <summary>Keeps a rectangle in one shape, so that its picture is never squeezed.</summary>
public class AspectFitter : LayoutController
{
    public AspectMode Mode;

    /// <summary>Width divided by height.</summary>
    public float AspectRatio = 1;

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
            case AspectMode.FitInParent or AspectMode.CoverParent when rectangle.Parent is RectTransform { Size: var room }:
                var asWide = room.X / AspectRatio;
                var height = Mode == AspectMode.FitInParent ? Math.Min(room.Y, asWide) : Math.Max(room.Y, asWide);
                rectangle.AnchorMin = Vector2.Zero;
                rectangle.AnchorMax = Vector2.One;
                rectangle.AnchoredPosition = Vector2.Zero;
                rectangle.SizeDelta = new Vector2(height * AspectRatio, height) - room;
                break;
        }
    }
}
