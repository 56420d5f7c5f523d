namespace Content;

/// <summary>
/// Pictures of small things, by name: <c>Icons.TeddyBear</c>. They come from a package of icons, and Icons.tsv lists those that the game
/// uses. The build generates a property for each. An icon has its pivot in the middle of its lower edge, and gets its size where it is
/// placed.
/// </summary>
public static partial class Icons
{
    internal static readonly IconBodies Bodies = new(() => Open("Icons.json"));

    private static readonly PictureSet _set = PictureSet.FromIcons("Icons", IconFrame.ReadTable(Open("Icons.tsv")), Bodies);

    public static readonly IReadOnlyList<Picture> All = _set.All;

    // The generated properties call this.
    private static Picture Named(string name) => _set[name];

    private static Stream Open(string resource) => typeof(Icons).Assembly.GetManifestResourceStream(resource)!;
}
