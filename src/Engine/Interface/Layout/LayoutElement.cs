namespace Engine;

/// <summary>Tells the layout group above how much room this rectangle wants. A negative size is no wish.</summary>
[Requires(typeof(RectTransform))]
public class LayoutElement : Behaviour
{
    public bool IgnoresLayout;
    public float MinWidth;
    public float MinHeight;
    public float PreferredWidth = -1;
    public float PreferredHeight = -1;

    /// <summary>Its share of the room that is left over.</summary>
    public float FlexibleWidth;
    public float FlexibleHeight;

    internal Vector2 Min => new(MinWidth, MinHeight);

    internal Vector2 Preferred => new(PreferredWidth, PreferredHeight);

    internal Vector2 Flexible => new(FlexibleWidth, FlexibleHeight);

    internal static LayoutElement? FindEnabled(Transform node) =>
        node.GetComponent<LayoutElement>() is { IsEnabled: true } element ? element : null;
}
