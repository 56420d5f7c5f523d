namespace Engine;

/// <summary>A component that knows how much room it needs, such as a text. Layouts give it that much if they can.</summary>
internal interface ILayoutContent : ISwitchable
{
    /// <summary>Returns the width or height that the component needs. The height may depend on the present width.</summary>
    /// <returns>A negative number if any size will do.</returns>
    float PreferredSize(Axis axis);
}
