namespace Framework.Extensions;

/// <summary>Tags by which other things know what this one is.</summary>
[Saved]
public class DataHolderKeyTag : DataHolderBase<KeyTag>;
