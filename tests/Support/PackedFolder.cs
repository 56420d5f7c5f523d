using System.Formats.Tar;
using System.IO.Compression;

namespace Support;

/// <summary>Packs a save folder into one small file, and unpacks it again.</summary>
public static class PackedFolder
{
    public const string ENDING = ".tar.br";

    // The files of the rooms are much alike, and the packer looks back over a window of 16 MB, in which several of them lie. A zip file
    // packs each of them by itself, and is twice as large.
    private const int QUALITY = 9;
    private const int WINDOW_BITS = 24;

    public static void Pack(string folder, string file)
    {
        using var files = new MemoryStream();
        TarFile.CreateFromDirectory(folder, files, includeBaseDirectory: false);
        byte[] packed = new byte[BrotliEncoder.GetMaxCompressedLength((int)files.Length)];
        if (!BrotliEncoder.TryCompress(files.ToArray(), packed, out int length, QUALITY, WINDOW_BITS))
            throw new InvalidOperationException($"{folder} could not be packed.");
        File.WriteAllBytes(file, packed[..length]);
    }

    /// <summary>Unpacks a save folder.</summary>
    /// <param name="file">A file that <see cref="Pack"/> has made, or a zip file.</param>
    /// <param name="folder">The folder to create.</param>
    public static void Unpack(string file, string folder)
    {
        if (!file.EndsWith(ENDING, StringComparison.Ordinal))
        {
            ZipFile.ExtractToDirectory(file, folder);
            return;
        }
        Directory.CreateDirectory(folder);
        using var files = new BrotliStream(File.OpenRead(file), CompressionMode.Decompress);
        TarFile.ExtractToDirectory(files, folder, overwriteFiles: false);
    }
}
