namespace Framework.Extensions;

/// <summary>
/// Says what an object is, so that others can look for it: for instance, the tool that mends a pipe, or the wheels of a car.
/// </summary>
[Saved]
public class DataHolderKeyTag : DataHolderBase<KeyTag>;
