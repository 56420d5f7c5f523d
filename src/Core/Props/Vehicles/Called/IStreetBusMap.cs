namespace Framework.Extensions;

/// <summary>A bus stop in the street. The name follows that of <see cref="StreetBusMap"/>, which is saved and so can't change.</summary>
public interface IStreetBusMap
{
    /// <summary>The x at which the bus stops, in units of the world.</summary>
    float XPosition { get; }
}
