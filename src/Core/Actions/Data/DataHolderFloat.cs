namespace Framework.Extensions;

/// <summary>Decimal numbers of a thing, such as the angles at which a wheel of fortune may stop.</summary>
[Saved]
public class DataHolderFloat : DataHolderBase<float>;
