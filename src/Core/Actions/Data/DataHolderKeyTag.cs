namespace Framework.Extensions;

/// <summary>Tags that tell other things what this one is, such as the tool that mends a pipe.</summary>
[Saved]
public class DataHolderKeyTag : DataHolderBase<KeyTag>;
