namespace Framework.Core;

/// <summary>A vehicle that drives into the street and stops there.</summary>
internal interface IStopsInStreet
{
    /// <summary>The x at which the vehicle stands or is about to stop. It is null while the vehicle is away or is leaving.</summary>
    float? StopX { get; }
}
