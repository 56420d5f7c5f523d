namespace Quorrel;

/// <summary>
/// Finds engine objects by their instance ids. The save library remembers objects by id, because a reference would keep them in memory.
/// </summary>
public static class ObjectExtensionsUtil
{
    /// <summary>Whether the object still exists.</summary>
    public static bool IsObjectAlive(int instanceId) => Object.Find(instanceId) is not null;

    /// <summary>Returns the object, or null if it no longer exists.</summary>
    public static Object? FindObjectFromInstanceId(int instanceId) => Object.Find(instanceId);
}
