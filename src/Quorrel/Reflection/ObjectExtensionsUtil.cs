namespace Quorrel;

/// <summary>Engine objects by the instance ids under which the library remembers them without keeping them alive.</summary>
public static class ObjectExtensionsUtil
{
    public static bool IsObjectAlive(int instanceId) => Object.Find(instanceId) is not null;

    public static Object? FindObjectFromInstanceId(int instanceId) => Object.Find(instanceId);
}
