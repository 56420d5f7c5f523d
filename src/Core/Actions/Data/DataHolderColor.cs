namespace Framework.Extensions;

/// <summary>Colours of a thing, such as that of a fruit's juice or those of the paints that a wand gives.</summary>
[Saved]
public class DataHolderColor : DataHolderBase<Color>
{
    /// <summary>Whether one of the colours is the same to two decimals.</summary>
    public override bool ValueExists(Color value) => Values.Exists(held => held.Compare(value));
}
