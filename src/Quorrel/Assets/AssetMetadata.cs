namespace Quorrel;

/// <summary>What an entry of the asset file holds a copy of.</summary>
internal enum AssetEntryType : byte { NoData, Texture, AudioClip }

/// <summary>One entry of the asset file: where its copy lies, and which object was last made for it.</summary>
internal record struct AssetMetadata(long StreamPosition, int DataSize, int AssetHashCode, AssetEntryType TypeId)
{
    public int LoadedInstanceID { get; set; }

    public readonly long End => StreamPosition + DataSize;
}
