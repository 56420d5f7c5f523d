namespace Engine;

/// <summary>Arranges its children in a row, from left to right.</summary>
public class HorizontalLayoutGroup : LineLayoutGroup
{
    private protected override Axis Direction => Axis.Horizontal;
}
