namespace Quorrel;

public static class ObjectUtils
{
    /// <summary>The living object with this instance id, or the stored asset that had it, loaded again; else null.</summary>
    public static Object? ForceLoad(int instanceId) => Resources.ForceLoad(instanceId);
}
