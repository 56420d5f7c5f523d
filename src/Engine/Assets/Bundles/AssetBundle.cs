using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>
/// Templates with their pictures in one file, so that they can be downloaded by a game that is already installed. The file is a zip. In it,
/// each template is a NAME.json (<see cref="TemplateText"/>). Any other file is a PNG or JPEG picture, whatever its ending. When a bundle
/// is destroyed, so is everything that was loaded from it.
/// </summary>
public sealed class AssetBundle : Object
{
    private const string TEMPLATE_EXTENSION = ".json";
    private const string PICTURE_EXTENSION = ".png"; // also for a JPEG picture
    private const string PICTURE_MARK = "@"; // the first letter of a name in a template that stands for a picture of the bundle

    // Bundles come from the web. Without limits, a small zip could unpack to any size. TemplateText limits what a template can contain.
    private const long MAX_UNPACKED_BYTES = 64 << 20;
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

    /// <summary>Reads a bundle on another thread. Its templates are only built when <see cref="LoadAsync"/> asks for them.</summary>
    /// <exception cref="FormatException">The file isn't a bundle, or is damaged.</exception>
    public static async Task<AssetBundle> FromFileAsync(string path, CancellationToken cancellation = default)
    {
        IFileSystem files = Platform.Current.Files;
        Dictionary<string, string> templates = [];
        Dictionary<string, EncodedPixels> pictures = [];
        await Task.Run(() => ForEachEntry(files, path, cancellation, (file, content) =>
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (Path.GetExtension(file) != TEMPLATE_EXTENSION) pictures[name] = new EncodedPixels(content);
            else if (content.Length <= MAX_TEMPLATE_BYTES) templates[name] = Encoding.UTF8.GetString(content);
            else throw new FormatException($"The template {name} has more than {MAX_TEMPLATE_BYTES} bytes.");
        }), cancellation);
        cancellation.ThrowIfCancellationRequested();
        return new AssetBundle(templates, pictures);
    }

    /// <summary>Writes a copy of a bundle without compression, which opens faster.</summary>
    /// <exception cref="FormatException">The file isn't a bundle, or is damaged.</exception>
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

    /// <summary>Writes a new bundle.</summary>
    /// <param name="templates">The templates with their names. They can refer to assets of the game, and to the bundle's pictures.</param>
    /// <param name="pictures">
    /// The sprites that the game doesn't have, each with the content of a PNG or JPEG file. The name of a sprite names its file.
    /// </param>
    public static void Write(
        Stream file, IReadOnlyDictionary<string, GameObject> templates, IReadOnlyDictionary<Sprite, byte[]>? pictures = null)
    {
        using var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true);
        foreach (var (name, template) in templates)
        {
            byte[] text = Encoding.UTF8.GetBytes(TemplateText.Write(template, NameOf));
            Add(zip, name + TEMPLATE_EXTENSION, text, CompressionLevel.SmallestSize);
        }
        foreach (var (sprite, content) in pictures ?? new Dictionary<Sprite, byte[]>())
            Add(zip, sprite.Name + PICTURE_EXTENSION, content, CompressionLevel.NoCompression);

        string NameOf(Object asset) =>
            asset is Sprite own && pictures?.ContainsKey(own) == true ? PICTURE_MARK + own.Name : Resources.NameOf(asset);
    }

    /// <summary>
    /// Loads a template at the end of the next frame. A template that was loaded before is the same object again. The operation has no
    /// asset if the bundle has no template with that name.
    /// </summary>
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

    /// <summary>Unpacks a bundle, and passes on the name and content of each file in it.</summary>
    private static void ForEachEntry(IFileSystem files, string path, CancellationToken cancellation, Action<string, byte[]> take)
    {
        try
        {
            using Stream file = files.OpenRead(path);
            using var zip = new ZipArchive(file);
            if (zip.Entries.Count > MAX_FILES) throw new FormatException($"It holds more than {MAX_FILES} files.");
            long bytesLeft = MAX_UNPACKED_BYTES;
            foreach (ZipArchiveEntry entry in zip.Entries)
            {
                cancellation.ThrowIfCancellationRequested();
                if (entry.Length > bytesLeft) throw new FormatException($"It holds more than {MAX_UNPACKED_BYTES} bytes.");
                bytesLeft -= entry.Length;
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

    /// <summary>Returns the picture of this bundle, or the asset of the game, to which a template refers by that name.</summary>
    private Object? FindAsset(string name) => _pictures.GetValueOrDefault(name) ?? Resources.FindByName(name);
}
