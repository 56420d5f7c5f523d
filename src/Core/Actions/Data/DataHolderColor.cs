namespace Framework.Extensions;

/// <summary>Colours that a thing carries: the juice of a fruit, the paints of a wand.</summary>
[Saved]
public class DataHolderColor : DataHolderBase<Color>
{
    /// <summary>Whether it holds that colour, to two decimals.</summary>
    public override bool ValueExists(Color value) => Values.Exists(held => held.Compare(value));
}
