namespace Framework.Core;

/// <summary>Whatever drives into the street and stops there.</summary>
internal interface IStopsInStreet
{
    /// <summary>Where it stands or is about to; none while it is away, or leaves.</summary>
    float? StopsAt { get; }
}
