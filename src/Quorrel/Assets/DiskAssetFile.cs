using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// The asset file, opened for reading and writing. It has an entry for each asset of the games that share it, mostly with a copy of the
/// asset, so that one game can show what only another game has.
/// </summary>
/// <remarks>
/// <para>The file begins with two numbers: [highest identifier of an object][lowest identifier of an asset]. The assets have the
/// identifiers −1, −2 and so on, in the order of their entries. So the second number is also minus the number of entries, and entries are
/// only ever appended.</para>
/// <para>An entry is [type][hash], and behind that [length][copy of the asset], unless it has no copy.</para>
/// <para>To append entries, call <see cref="BeginAppending"/>, and then <see cref="Append"/> for each of them. The caller keeps the list of
/// all entries, and adds each new one to it.</para>
/// </remarks>
internal sealed class DiskAssetFile(IFileInterface files, string path) : IDisposable
{
    private const int COUNTERS_SIZE = 2 * sizeof(int);
    private const int EMPTY_ENTRY_SIZE = sizeof(AssetEntryType) + sizeof(int); // the type and the hash
    private const int ENTRY_HEADER_SIZE = EMPTY_ENTRY_SIZE + sizeof(int); // also the length of the copy

    private readonly Stream _stream = files.FileExists(path) ? files.OpenFile(path) : files.CreateFile(path);

    public bool IsEmpty => _stream.Length == 0;

    public void Dispose() => _stream.Dispose();

    public (int HighestIdentifier, int EntryCount) ReadCounters()
    {
        long length = _stream.Length;
        _stream.Position = 0;
        int highestIdentifier = _stream.Read<int>(length);
        long entryCount = -(long)_stream.Read<int>(length); // long, because in a damaged file the number can be too low to be negated
        if (highestIdentifier < 0 || entryCount < 0 || entryCount > length) throw _stream.DamageError("its counters are impossible");
        return (highestIdentifier, (int)entryCount);
    }

    public void WriteCounters(int highestIdentifier, int entryCount)
    {
        _stream.Position = 0;
        _stream.Write(MemoryMarshal.AsBytes([highestIdentifier, -entryCount]));
        Flush();
    }

    /// <summary>Reads as many entries as the counter says. Behind them, there can be the rest of an append that was interrupted.</summary>
    public List<AssetMetadata> ReadEntries(int count)
    {
        long length = _stream.Length;
        var entries = new List<AssetMetadata>(count);
        _stream.Position = COUNTERS_SIZE;
        while (entries.Count < count && _stream.Position < length)
        {
            AssetEntryType type = _stream.Read<AssetEntryType>(length);
            int hash = _stream.Read<int>(length);
            int size = type == AssetEntryType.NoData ? 0 : _stream.Read<int>(length);
            _stream.CheckBytesLeft(size, length);
            entries.Add(new AssetMetadata(_stream.Position, size, hash, type));
            if (size > 0) _stream.Position += size; // behind the copy
        }

        // If the file is too short, empty entries stand for the missing ones, so that their identifiers are not given to other assets. The
        // next BeginAppending writes them into the file.
        while (entries.Count < count) entries.Add(EmptyEntryAt(EndOf(entries), hash: 0));
        return entries;
    }

    /// <summary>Makes the file end behind the last of these entries. Call this before the first <see cref="Append"/>.</summary>
    public void BeginAppending(List<AssetMetadata> entries)
    {
        long end = EndOf(entries);
        _stream.Position = Math.Min(end, _stream.Length);
        long missingBytes = end - _stream.Position; // 0, unless the file is too short
        _stream.Write(new byte[missingBytes]); // zeros are empty entries
        _stream.SetLength(end); // cuts off the rest of an append that was interrupted
    }

    /// <summary>Writes a new entry behind the existing ones, with a copy of the asset if that is possible.</summary>
    /// <param name="entries">The existing entries. The new one is not added to this list.</param>
    /// <param name="asset">Null for an asset that this game doesn't have. Its entry then has no copy.</param>
    /// <param name="buffer">An array that is used while the asset is copied.</param>
    public AssetMetadata Append(List<AssetMetadata> entries, Object? asset, int hash, byte[] buffer)
    {
        // There are thousands of entries, and each change of the position writes the stream's buffer to the disk, even if the position
        // stays the same.
        long start = EndOf(entries);
        if (_stream.Position != start) _stream.Position = start;

        AssetEntryType type = TypeOf(asset);
        if (type != AssetEntryType.NoData)
        {
            // The size is only known when the copy is written. So the header is first written without it, and then once more.
            WriteEntryHeader(type, hash, size: 0);
            if (asset is Texture2D texture) TextureEncoder.Serialize(texture, _stream, buffer);
            else AudioClipEncoder.Serialize((AudioClip)asset!, _stream, buffer);
            int size = (int)(_stream.Position - start - ENTRY_HEADER_SIZE);

            _stream.Position = start;
            if (size > 0)
            {
                WriteEntryHeader(type, hash, size);
                return new AssetMetadata(start + ENTRY_HEADER_SIZE, size, hash, type);
            }
            _stream.SetLength(start); // the asset could not be copied after all, so an entry without a copy follows
        }

        WriteEntryHeader(AssetEntryType.NoData, hash, size: 0);
        return EmptyEntryAt(start, hash);
    }

    /// <summary>Creates a new asset from the copy in an entry. Returns null if the entry has no copy.</summary>
    /// <param name="buffer">An array that is used while the copy is read.</param>
    public Object? Decode(AssetMetadata entry, byte[] buffer)
    {
        if (entry.DataSize == 0) return null;
        _stream.Position = entry.StreamPosition;
        return entry.TypeId switch
        {
            AssetEntryType.Texture => TextureEncoder.Deserialize(_stream, buffer, entry.End),
            AssetEntryType.AudioClip => AudioClipEncoder.Deserialize(_stream, buffer, entry.End),
            _ => throw _stream.DamageError($"entries of type {entry.TypeId} are not implemented"),
        };
    }

    public void CopyTo(Stream target)
    {
        _stream.Position = 0;
        _stream.CopyTo(target);
    }

    /// <summary>Deletes the whole content of the file.</summary>
    public void Truncate() => _stream.SetLength(0);

    /// <summary>Writes all changes to the disk.</summary>
    public void Flush()
    {
        if (files is ILocalFileInterface local) local.FlushToDisk(_stream);
        else _stream.Flush();
    }

    private static long EndOf(List<AssetMetadata> entries) => entries.Count == 0 ? COUNTERS_SIZE : entries[^1].End;

    private static AssetMetadata EmptyEntryAt(long start, int hash) =>
        new(start + EMPTY_ENTRY_SIZE, 0, hash, AssetEntryType.NoData);

    private static AssetEntryType TypeOf(Object? asset) => asset switch
    {
        Texture2D texture when TextureEncoder.CanSerialize(texture) => AssetEntryType.Texture,
        AudioClip clip when AudioClipEncoder.CanSerialize(clip) => AssetEntryType.AudioClip,
        _ => AssetEntryType.NoData,
    };

    private void WriteEntryHeader(AssetEntryType type, int hash, int size)
    {
        _stream.WriteByte((byte)type);
        _stream.Write(MemoryMarshal.AsBytes([hash]));
        if (type != AssetEntryType.NoData) _stream.Write(MemoryMarshal.AsBytes([size]));
    }
}
