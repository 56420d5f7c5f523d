namespace Framework.Extensions;

/// <summary>A bus stop in the street.</summary>
public interface IStreetBusMap
{
    /// <summary>Gets the x at which the bus stops, in units of the world.</summary>
    float XPosition { get; }
}
