namespace Engine;

/// <summary>The loading of one asset.</summary>
public sealed class AssetOperation<T> : Operation where T : Object
{
    internal AssetOperation() { }

    /// <summary>None until it is done, and after that if there is no such asset.</summary>
    public T? Asset { get; internal set; }
}
