namespace Framework.Extensions;

/// <summary>Tags by which other things know what this one is.</summary>
[Saved]
public class DataHolderKeyTag : DataHolderBase<KeyTag>
{
    public override bool ValueExists(KeyTag value) => Values.Exists(held => held == null ? value == null : held.Equals(value));
}
