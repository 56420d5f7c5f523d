namespace Framework.Core;

/// <summary>Names one errand of a vehicle.</summary>
[Saved]
public class ShareableVehicleTaskTag : ShareableTag;
