namespace Quorrel;

/// <summary>Brings back an asset of which only the instance id was kept.</summary>
public static class ObjectUtils
{
    /// <summary>The living object with this instance id, or the stored asset that had it, loaded again; else null.</summary>
    public static Object? ForceLoad(int instanceId) => Resources.ForceLoad(instanceId);
}
