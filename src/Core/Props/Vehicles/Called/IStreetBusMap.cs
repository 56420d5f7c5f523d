namespace Framework.Extensions;

/// <summary>Says where in the street the bus stops.</summary>
public interface IStreetBusMap
{
    float XPosition { get; }
}
