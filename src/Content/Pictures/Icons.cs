namespace Content;

/// <summary>
/// Small things from the icon package, by name: <c>Icons.TeddyBear</c>. Each stands on its pivot and is sized where it is
/// placed. Icons.tsv lists them.
/// </summary>
public static partial class Icons
{
    internal static readonly IconBodies Bodies = new(() => Open("Icons.json"));

    private static readonly PictureSet _set = PictureSet.FromIcons("Icons", IconFrame.ReadTable(Open("Icons.tsv")), Bodies);

    public static readonly IReadOnlyList<Picture> All = _set.All;

    private static Picture Named(string name) => _set[name];

    private static Stream Open(string resource) => typeof(Icons).Assembly.GetManifestResourceStream(resource)!;
}
