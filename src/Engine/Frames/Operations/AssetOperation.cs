namespace Engine;

/// <summary>The loading of an asset, which is done at the end of a later frame.</summary>
public sealed class AssetOperation<T> : Operation where T : Object
{
    internal AssetOperation() { }

    /// <summary>The loaded asset. It is null until the operation is done, and stays null if there is no such asset.</summary>
    public T? Asset { get; internal set; }
}
