namespace Framework.Core;

/// <summary>The name of a task for a vehicle that the phone can call, such as a taxi ride.</summary>
[Saved]
public class ShareableVehicleTaskTag : ShareableTag;
