namespace Engine;

/// <summary>Arranges its children in a column, from top to bottom.</summary>
public class VerticalLayoutGroup : LineLayoutGroup
{
    private protected override Axis Direction => Axis.Vertical;
}
