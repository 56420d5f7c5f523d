namespace Engine;

/// <summary>Tells the layout group of the parent how much room this object should get.</summary>
[Requires(typeof(RectTransform))]
public class LayoutElement : Behaviour
{
    /// <summary>Whether the layout group of the parent leaves this object alone.</summary>
    public bool IgnoresLayout;
    public float MinWidth;
    public float MinHeight;

    /// <summary>The width to have if there is room. If it is negative, the object's text, image or group decides.</summary>
    public float PreferredWidth = -1;

    /// <summary>The height to have if there is room. If it is negative, the object's text, image or group decides.</summary>
    public float PreferredHeight = -1;

    /// <summary>How much of the free width the object gets, compared with the other children. 0 for none.</summary>
    public float FlexibleWidth;

    /// <summary>How much of the free height the object gets, compared with the other children. 0 for none.</summary>
    public float FlexibleHeight;

    internal Vector2 Min => new(MinWidth, MinHeight);

    internal Vector2 Preferred => new(PreferredWidth, PreferredHeight);

    internal Vector2 Flexible => new(FlexibleWidth, FlexibleHeight);

    /// <summary>Returns the layout element of an object, or null if there is none or it is switched off.</summary>
    internal static LayoutElement? FindEnabled(Transform node) =>
        node.GetComponent<LayoutElement>() is { IsEnabled: true } element ? element : null;
}
