namespace Content;

/// <summary>
/// The pictures of this folder, by name: kitchen/fridge-crisper.svg is <c>Pictures.Kitchen.FridgeCrisper</c>. The build generates a
/// property for each SVG file. The origin of a file is the picture's pivot, and 100 of its pixels are one unit.
/// </summary>
public static partial class Pictures
{
    private const string FOLDER = "Pictures";

    private static readonly PictureSet _set = Read(new EmbeddedFiles(typeof(Pictures).Assembly));

    public static readonly IReadOnlyList<Picture> All = _set.All;

    /// <summary>
    /// Returns a picture by the path of its file, such as "kitchen/cup-blue". This is for paths that code puts together. If there is no
    /// such file, an error is logged when the picture is used.
    /// </summary>
    public static Picture Named(string name) => _set[name];

    /// <summary>Returns the picture at a path, such as "kitchen/cup-blue", or null if there is none.</summary>
    public static Picture? Find(string name) => _set.Names.Contains(name) ? _set[name] : null;

    /// <summary>Returns the picture whose path is that of another with an ending, or null if there is none.</summary>
    /// <param name="ending">Such as "-night" to get from "sky/hills" to "sky/hills-night".</param>
    public static Picture? Find(Picture picture, string ending) => Find(picture.Path[(FOLDER.Length + 1)..] + ending);

    private static PictureSet Read(EmbeddedFiles files)
    {
        var resources = files.Names
            .Where(resource => resource.StartsWith($"{FOLDER}/", StringComparison.Ordinal))
            .ToDictionary(resource => resource[(FOLDER.Length + 1)..].Replace('\\', '/')); // Windows builds write backslashes
        return PictureSet.FromFiles(FOLDER, resources.Keys, Open, Icons.Bodies);

        Stream? Open(string name) => resources.TryGetValue(name, out var resource) ? files.Open(resource) : null;
    }
}
