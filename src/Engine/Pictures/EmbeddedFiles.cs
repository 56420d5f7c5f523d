using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The files that are embedded in an assembly, such as the game's pictures. They are read from the assembly's file and not through
/// <see cref="Assembly.GetManifestResourceStream(string)"/>, which would keep in memory all that was ever read.
/// </summary>
public sealed class EmbeddedFiles
{
    // Where each embedded file begins in the assembly's file: with its length, which its content follows.
    private readonly Dictionary<string, long> _offsets = [];
    private readonly SafeFileHandle _assemblyFile; // stays open, and can be read on several threads at once

    public unsafe EmbeddedFiles(Assembly assembly)
    {
        // The files lie one after another in a part of the assembly. Its metadata tells how far into that part each one begins.
        _assemblyFile = File.OpenHandle(assembly.Location);
        using FileStream file = File.OpenRead(assembly.Location); // only for the headers, which are read from a stream
        var headers = new PEHeaders(file);
        bool hasFiles = headers.TryGetDirectoryOffset(headers.CorHeader!.ResourcesDirectory, out int startOfFiles);
        if (!hasFiles || !assembly.TryGetRawMetadata(out byte* tables, out int length)) return;
        var metadata = new MetadataReader(tables, length);
        foreach (ManifestResource resource in metadata.ManifestResources.Select(metadata.GetManifestResource))
            _offsets[metadata.GetString(resource.Name)] = startOfFiles + resource.Offset;
    }

    public IReadOnlyCollection<string> Names => _offsets.Keys;

    /// <summary>Reads an embedded file; null if there is none of this name. Safe on any thread.</summary>
    public Stream? Open(string name)
    {
        if (!_offsets.TryGetValue(name, out long offset)) return null;
        int length = BinaryPrimitives.ReadInt32LittleEndian(Read(offset, sizeof(int)));
        return new MemoryStream(Read(offset + sizeof(int), length));
    }

    /// <summary>Reads bytes of the assembly's file.</summary>
    private byte[] Read(long offset, int length)
    {
        var buffer = new byte[length];
        int count = 0;
        while (count < length)
        {
            int read = RandomAccess.Read(_assemblyFile, buffer.AsSpan(count), offset + count);
            if (read == 0) throw new EndOfStreamException();
            count += read;
        }

        return buffer;
    }
}
