using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>
/// Templates and pictures that reach the game in one file, after its release. It is a zip of templates, NAME.json, and of their
/// pictures, NAME.png or NAME.jpg. Destroying it destroys all that was loaded from it.
/// </summary>
public sealed class AssetBundle : Object
{
    private const string TEMPLATE = ".json";
    private const string PICTURE_MARK = "@";
    private const long MAX_BYTES = 64 << 20; // a small zip can hold any amount
    private const int MAX_FILES = 1000;
    private const int MAX_TEMPLATE_BYTES = 1 << 20;

    private readonly Dictionary<string, StoredAsset> _templates = [];
    private readonly Dictionary<string, Sprite> _pictures = [];

    private AssetBundle(Dictionary<string, string> templates, Dictionary<string, EncodedPixels> pictures)
    {
        foreach (var (name, pixels) in pictures)
        {
            Texture2D texture = Texture2D.FromSource(name, pixels.Width, pixels.Height, pixels);
            _pictures[PICTURE_MARK + name] = Sprite.Create(texture);
        }
        foreach (var (name, text) in templates)
            _templates[name] = new StoredAsset(new Asset<GameObject>(name, () => TemplateText.Build(text, FindAsset)));
    }

    /// <summary>Reads a file on a worker. Its templates are built when they are asked for.</summary>
    /// <exception cref="FormatException">It is no bundle, or a damaged one.</exception>
    public static async Task<AssetBundle> FromFileAsync(string path, CancellationToken cancellation = default)
    {
        IFileSystem files = Platform.Current.Files;
        Dictionary<string, string> templates = [];
        Dictionary<string, EncodedPixels> pictures = [];
        await Task.Run(() => ForEachEntry(files, path, cancellation, (file, content) =>
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (Path.GetExtension(file) != TEMPLATE) pictures[name] = new EncodedPixels(content);
            else if (content.Length <= MAX_TEMPLATE_BYTES) templates[name] = Encoding.UTF8.GetString(content);
            else throw new FormatException($"The template {name} has more than {MAX_TEMPLATE_BYTES} bytes.");
        }), cancellation);
        cancellation.ThrowIfCancellationRequested();
        return new AssetBundle(templates, pictures);
    }

    /// <summary>Writes the same bundle without compression, so that it opens faster from then on.</summary>
    /// <exception cref="FormatException">It is no bundle, or a damaged one.</exception>
    public static Task DecompressAsync(string from, string to, CancellationToken cancellation = default)
    {
        IFileSystem files = Platform.Current.Files;
        return Task.Run(() =>
        {
            using Stream output = files.Create(to);
            using var copy = new ZipArchive(output, ZipArchiveMode.Create);
            ForEachEntry(
                files, from, cancellation, (name, content) => Add(copy, name, content, CompressionLevel.NoCompression));
        }, cancellation);
    }

    /// <summary>Makes a bundle of templates by name. They may refer to the game's assets and to pictures with them.</summary>
    /// <param name="pictures">The PNG or JPEG file behind each sprite that the game lacks. The sprites have names.</param>
    public static void Write(
        Stream file, IReadOnlyDictionary<string, GameObject> templates, IReadOnlyDictionary<Sprite, byte[]>? pictures = null)
    {
        using var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true);
        foreach (var (name, template) in templates)
        {
            byte[] text = Encoding.UTF8.GetBytes(TemplateText.Write(template, NameOf));
            Add(zip, name + TEMPLATE, text, CompressionLevel.SmallestSize);
        }
        foreach (var (sprite, content) in pictures ?? new Dictionary<Sprite, byte[]>())
            Add(zip, sprite.Name + ".png", content, CompressionLevel.NoCompression);

        string NameOf(Object asset) =>
            asset is Sprite own && pictures?.ContainsKey(own) == true ? PICTURE_MARK + own.Name : Resources.NameOf(asset);
    }

    /// <summary>Builds a template, or gives it again, at the end of the next frame; none if the bundle has no such.</summary>
    public AssetOperation<GameObject> LoadAsync(string name)
    {
        var operation = new AssetOperation<GameObject>();
        return Operations.Begin(operation, () => operation.Asset = (GameObject?)_templates.GetValueOrDefault(name)?.Load());
    }

    protected override void WhenDestroyed()
    {
        foreach (StoredAsset template in _templates.Values) template.UnloadForGood();
        foreach (Sprite picture in _pictures.Values)
        {
            DestroyNow(picture.Texture);
            DestroyNow(picture);
        }
        _templates.Clear();
        _pictures.Clear();
    }

    private static void ForEachEntry(IFileSystem files, string path, CancellationToken cancellation, Action<string, byte[]> take)
    {
        try
        {
            using Stream file = files.OpenRead(path);
            using var zip = new ZipArchive(file);
            if (zip.Entries.Count > MAX_FILES) throw new FormatException($"It holds more than {MAX_FILES} files.");
            long left = MAX_BYTES;
            foreach (ZipArchiveEntry entry in zip.Entries)
            {
                cancellation.ThrowIfCancellationRequested();
                if ((left -= entry.Length) < 0) throw new FormatException($"It holds more than {MAX_BYTES} bytes.");
                var content = new byte[entry.Length];
                using Stream packed = entry.Open();
                packed.ReadExactly(content);
                take(entry.FullName, content);
            }
        }
        catch (Exception damage) when (damage is InvalidDataException or EndOfStreamException)
        {
            throw new FormatException($"It is no bundle, or a damaged one: {damage.Message}", damage);
        }
    }

    private static void Add(ZipArchive zip, string name, byte[] content, CompressionLevel compression)
    {
        using Stream entry = zip.CreateEntry(name, compression).Open();
        entry.Write(content);
    }

    private Object? FindAsset(string name) => _pictures.GetValueOrDefault(name) ?? Resources.FindByName(name);
}
