namespace Quorrel;

/// <summary>Gets at objects of which only the instance id is known.</summary>
public static class ObjectUtils
{
    /// <summary>Finds an object. If the object belongs to an asset that was released from memory, loads that asset again.</summary>
    /// <returns>Null if the object no longer exists and belongs to no asset.</returns>
    public static Object? ForceLoad(int instanceId) => Resources.ForceLoad(instanceId);
}
