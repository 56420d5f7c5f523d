namespace Framework.Extensions;

/// <summary>Decimal numbers that a thing stores for other components, such as the angles at which a wheel of fortune may stop.</summary>
[Saved]
public class DataHolderFloat : DataHolderBase<float>;
