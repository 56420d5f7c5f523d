using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// The open asset file: [highest identifier][minus the number of entries], then for each entry [type][hash] and, unless it
/// has no data, [length][copy of the asset].
/// </summary>
internal sealed class DiskAssetFile(IFileInterface files, string path) : IDisposable
{
    private const int COUNTERS_SIZE = 8;
    private const int EMPTY_ENTRY_SIZE = 5;
    private const int ENTRY_HEADER_SIZE = 9;

    private readonly Stream _stream = files.FileExists(path) ? files.OpenFile(path) : files.CreateFile(path);

    public bool IsEmpty => _stream.Length == 0;

    public void Dispose() => _stream.Dispose();

    public (int Objects, int Entries) ReadCounters()
    {
        long length = _stream.Length;
        _stream.Position = 0;
        int objects = _stream.Read<int>(length);
        long entries = -(long)_stream.Read<int>(length);
        if (objects < 0 || entries < 0 || entries > length) throw _stream.Damage("its counters are impossible");
        return (objects, (int)entries);
    }

    public void WriteCounters(int objects, int entries)
    {
        _stream.Position = 0;
        _stream.Write(MemoryMarshal.AsBytes([objects, -entries]));
        Flush();
    }

    /// <summary>Reads the counted entries; what an interrupted append left behind them is not looked at.</summary>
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
            _stream.Expect(size, length);
            entries.Add(new AssetMetadata(_stream.Position, size, hash, type));
            if (size > 0) _stream.Position += size;
        }

        // Entries that are counted but missing keep their identifiers, as the empty ones that the next append makes of them.
        while (entries.Count < count) entries.Add(EmptyEntryAt(EndOf(entries), hash: 0));
        return entries;
    }

    /// <summary>Makes the file end with the last of these entries, ready for more.</summary>
    public void BeginAppending(List<AssetMetadata> entries)
    {
        long end = EndOf(entries);
        _stream.Position = Math.Min(end, _stream.Length);
        _stream.Write(new byte[end - _stream.Position]);
        _stream.SetLength(end);
    }

    /// <summary>Writes the entry that follows these, with a copy of the asset if one can be had.</summary>
    public AssetMetadata Append(List<AssetMetadata> entries, Object? asset, int hash, byte[] pool)
    {
        // Setting the position writes the stream's buffer out, even if it stays the same; and entries come by the thousand.
        long start = EndOf(entries);
        if (_stream.Position != start) _stream.Position = start;
        AssetEntryType type = TypeOf(asset);
        if (type != AssetEntryType.NoData)
        {
            WriteEntryHeader(type, hash, size: 0);
            if (asset is Texture2D texture) TextureEncoder.Serialize(texture, _stream, pool);
            else AudioClipEncoder.Serialize((AudioClip)asset!, _stream, pool);

            int size = (int)(_stream.Position - start - ENTRY_HEADER_SIZE);
            _stream.Position = start;
            if (size > 0)
            {
                WriteEntryHeader(type, hash, size);
                return new AssetMetadata(start + ENTRY_HEADER_SIZE, size, hash, type);
            }
            _stream.SetLength(start);
        }

        WriteEntryHeader(AssetEntryType.NoData, hash, size: 0);
        return EmptyEntryAt(start, hash);
    }

    /// <summary>Makes a new asset of an entry's copy; null if it has none.</summary>
    public Object? Decode(AssetMetadata entry, byte[] pool)
    {
        if (entry.DataSize == 0) return null;
        _stream.Position = entry.StreamPosition;
        return entry.TypeId switch
        {
            AssetEntryType.Texture => TextureEncoder.Deserialize(_stream, pool, entry.End),
            AssetEntryType.AudioClip => AudioClipEncoder.Deserialize(_stream, pool, entry.End),
            _ => throw _stream.Damage($"entries of type {entry.TypeId} are not implemented"),
        };
    }

    public void CopyTo(Stream target)
    {
        _stream.Position = 0;
        _stream.CopyTo(target);
    }

    public void Truncate() => _stream.SetLength(0);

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
