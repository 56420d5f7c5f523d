namespace Engine;

/// <summary>Something with a size of its own, which a layout gives it if there is room.</summary>
internal interface ILayoutContent : ISwitchable
{
    /// <summary>Negative if it has no wish. A height may depend on the present width.</summary>
    float PreferredSize(Axis axis);
}
