using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The files that are embedded in an assembly, read from the disk. The runtime would show them where it has mapped the assembly,
/// and whatever was looked at there stays in memory.
/// </summary>
public sealed class EmbeddedFiles
{
    private readonly Dictionary<string, long> _places = [];
    private readonly SafeFileHandle _assembly;

    public unsafe EmbeddedFiles(Assembly assembly)
    {
        _assembly = File.OpenHandle(assembly.Location);
        using FileStream file = File.OpenRead(assembly.Location);
        var headers = new PEHeaders(file);
        if (!headers.TryGetDirectoryOffset(headers.CorHeader!.ResourcesDirectory, out int start)) return;
        if (!assembly.TryGetRawMetadata(out byte* tables, out int length)) return;
        var metadata = new MetadataReader(tables, length);
        foreach (ManifestResource resource in metadata.ManifestResources.Select(metadata.GetManifestResource))
            _places[metadata.GetString(resource.Name)] = start + resource.Offset;
    }

    public IReadOnlyCollection<string> Names => _places.Keys;

    /// <summary>Safe on any thread.</summary>
    public Stream? Open(string name)
    {
        if (!_places.TryGetValue(name, out long place)) return null;
        var content = new byte[BinaryPrimitives.ReadInt32LittleEndian(Read(place, new byte[sizeof(int)]))];
        return new MemoryStream(Read(place + sizeof(int), content));
    }

    private byte[] Read(long place, byte[] buffer)
    {
        for (int count = 0; count < buffer.Length;)
        {
            int read = RandomAccess.Read(_assembly, buffer.AsSpan(count), place + count);
            if (read == 0) throw new EndOfStreamException();
            count += read;
        }

        return buffer;
    }
}
