using System.Formats.Tar;
using System.IO.Compression;

namespace Support;

/// <summary>A save folder in one small file.</summary>
public static class PackedFolder
{
    public const string ENDING = ".tar.br";

    // The rooms are much alike, and such a window takes in several at once: a zip, which packs each by itself, is twice as large.
    private const int QUALITY = 9;
    private const int WINDOW = 24;

    public static void Pack(string folder, string file)
    {
        using var files = new MemoryStream();
        TarFile.CreateFromDirectory(folder, files, includeBaseDirectory: false);
        byte[] packed = new byte[BrotliEncoder.GetMaxCompressedLength((int)files.Length)];
        if (!BrotliEncoder.TryCompress(files.ToArray(), packed, out int length, QUALITY, WINDOW))
            throw new InvalidOperationException($"{folder} could not be packed.");
        File.WriteAllBytes(file, packed[..length]);
    }

    /// <param name="file">A zip will do as well.</param>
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
