namespace Content;

/// <summary>
/// The SVG files of this folder by name: kitchen/fridge-crisper.svg is <c>Pictures.Kitchen.FridgeCrisper</c>. Add a file,
/// and the build adds its name. A file's origin is its pivot, and 100 of its pixels are one unit.
/// </summary>
public static partial class Pictures
{
    private const string FOLDER = "Pictures";

    private static readonly PictureSet _set = Read(new EmbeddedFiles(typeof(Pictures).Assembly));

    public static readonly IReadOnlyList<Picture> All = _set.All;

    /// <summary>For a name that is put together, like "kitchen/cup-blue"; if there is no such, using it logs an error.</summary>
    public static Picture Named(string name) => _set[name];

    /// <summary>The picture of that name, if there is one.</summary>
    public static Picture? Find(string name) => _set.Names.Contains(name) ? _set[name] : null;

    /// <summary>The picture that is called like another with that ending, if there is one.</summary>
    public static Picture? Find(Picture picture, string ending) => Find(picture.Path[(FOLDER.Length + 1)..] + ending);

    private static PictureSet Read(EmbeddedFiles files)
    {
        var resources = files.Names
            .Where(resource => resource.StartsWith($"{FOLDER}/", StringComparison.Ordinal))
            .ToDictionary(resource => resource[(FOLDER.Length + 1)..].Replace('\\', '/')); // as a build on Windows names them
        return PictureSet.FromFiles(FOLDER, resources.Keys, Open, Icons.Bodies);

        Stream? Open(string name) => resources.TryGetValue(name, out var resource) ? files.Open(resource) : null;
    }
}
