namespace Framework.Core;

/// <summary>Names a task of a vehicle that the phone can call.</summary>
[Saved]
public class ShareableVehicleTaskTag : ShareableTag;
