using System.Reflection;

/// <summary>
/// Finds the standard tags, by which code recognises sockets such as seats, mouths, plates and bins. The tags are assets, and this registry
/// is one more.
/// </summary>
[Saved]
public partial class SocketTagValues : DataAsset
{
    private const string ASSET_NAME = "SocketTagValues";

    private static SocketTagValues? instance;

    // Arrays of tags that are made when they are first needed, and dropped in Forget.
    private static SocketTag?[]? _dolls;
    private static SocketTag?[]? _worn;
    private static SocketTag?[]? _hands;
    private static SocketTag?[]? _gloves;
    private static SocketTag?[]? _onBodies;

    public List<SocketTagModule> tags = [];

    /// <summary>The tags of the sockets that dolls and most animals have.</summary>
    internal static SocketTag?[] Dolls => _dolls ??= [CHARACTER_HAT, CHARACTER_FACE, CHARACTER_MOUTH, CHARACTER_NECK];

    /// <summary>The tags of the sockets in which people, pets and dolls wear what a finger can take off them.</summary>
    internal static SocketTag?[] Worn => _worn ??=
    [
        .. Dolls, CHARACTER_WIG,
        CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT, CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT, PET_NECK, PET_MOUTH_ACCESSROY,
    ];

    internal static SocketTag?[] Hands => _hands ??= [CHARACTER_HAND_LEFT, CHARACTER_HAND_RIGHT];

    internal static SocketTag?[] Gloves => _gloves ??= [CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT];

    /// <summary>The tags of all sockets on the bodies of people, pets and dolls.</summary>
    internal static SocketTag?[] OnBodies => _onBodies ??= [.. Worn, .. Hands, CHARACTER_OUTFIT];

    /// <summary>Finds the tag with a key, such as <c>CHARACTER_HAT</c>.</summary>
    /// <returns>The tag, or null if no tag has that key.</returns>
    public static SocketTag? GetSocketTag(string key)
    {
        if (instance == null) instance = Resources.Load<SocketTagValues>(ASSET_NAME);
        if (instance == null)
        {
            Debug.LogError("SocketTagValues not found! Call a Framework developer NOW!");
            return null;
        }
        foreach (SocketTagModule entry in instance.tags)
        {
            if (entry?.Key == key) return entry.Value;
        }
        return null;
    }

    /// <summary>
    /// Makes the assets that this class finds: the registry, and a tag for each static property, with the property's name.
    /// </summary>
    public static IReadOnlyList<Asset> DefineAssets()
    {
        var standard = typeof(SocketTagValues).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Select(key => (Key: key.Name, Tag: DefineTag(key.Name)))
            .ToList();
        var registry = new Asset<SocketTagValues>(ASSET_NAME, () => new SocketTagValues
        {
            tags = [.. standard.Select(entry => new SocketTagModule { Key = entry.Key, Value = entry.Tag })],
        });
        return [registry, .. standard.Select(entry => entry.Tag)];
    }

    /// <summary>Makes the asset for one more tag. Sockets and items can only be saved if each of their tags is an asset.</summary>
    public static Asset<SocketTag> DefineTag(string name) => new($"SocketTags/{name}", () => new SocketTag { Name = name });

    [WhenGameEnds]
    private static void Forget()
    {
        instance = null;
        _dolls = null;
        _worn = null;
        _hands = null;
        _gloves = null;
        _onBodies = null;
    }

    [Saved]
    public class SocketTagModule
    {
        public string? Key;
        public SocketTag? Value;
    }
}
