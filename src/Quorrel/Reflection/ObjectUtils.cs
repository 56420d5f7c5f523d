namespace Quorrel;

/// <summary>Finds objects that belong to assets, even if the assets were released from memory.</summary>
public static class ObjectUtils
{
    /// <summary>Returns the object with this instance id. If it belongs to an asset that was released, loads that asset again.</summary>
    /// <returns>Null if the object no longer exists and belongs to no asset.</returns>
    public static Object? ForceLoad(int instanceId) => Resources.ForceLoad(instanceId);
}
