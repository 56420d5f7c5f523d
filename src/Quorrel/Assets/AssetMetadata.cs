namespace Quorrel;

/// <summary>Which kind of copy an entry of the asset file contains. The numbers are stored in the file.</summary>
internal enum AssetEntryType : byte
{
    NoData = 0,
    Texture = 1,
    AudioClip = 2,
}

/// <summary>An entry of the asset file. It stands for one asset, which one or more games of the family have.</summary>
/// <param name="StreamPosition">Where the copy of the asset begins in the file.</param>
/// <param name="DataSize">The length of the copy in bytes. It is 0 if there is no copy.</param>
/// <param name="AssetHashCode">The hash of the asset's path, by which all games know the asset.</param>
/// <param name="TypeId">The kind of the copy.</param>
internal record struct AssetMetadata(long StreamPosition, int DataSize, int AssetHashCode, AssetEntryType TypeId)
{
    /// <summary>
    /// The instance id of the object that stands for the asset in this run, or 0 if there was none yet. Unlike all else here, this is not
    /// in the file.
    /// </summary>
    public int LoadedInstanceID { get; set; }

    /// <summary>Where the next entry begins in the file.</summary>
    public readonly long End => StreamPosition + DataSize;
}
