namespace Quorrel;

/// <summary>Loads assets again that were released from memory.</summary>
public static class ObjectUtils
{
    /// <summary>Returns the object with this instance id. If it was a stored asset and has been released, it is loaded again.</summary>
    /// <returns>Null if the object no longer exists and cannot be loaded.</returns>
    public static Object? ForceLoad(int instanceId) => Resources.ForceLoad(instanceId);
}
