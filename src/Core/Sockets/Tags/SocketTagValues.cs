using System.Reflection;

/// <summary>The socket tags that code asks for by name: what is a seat, a mouth, a plate, a bin.</summary>
[Saved]
public partial class SocketTagValues : DataAsset
{
    private const string RESOURCE = "SocketTagValues";

    private static SocketTagValues? instance;
    private static SocketTag?[]? _dolls;
    private static SocketTag?[]? _worn;
    private static SocketTag?[]? _hands;
    private static SocketTag?[]? _gloves;
    private static SocketTag?[]? _onBodies;

    public List<SocketTagModule> tags = [];

    /// <summary>All that dolls and most animals have of their own.</summary>
    internal static SocketTag?[] Dolls => _dolls ??= [CHARACTER_HAT, CHARACTER_FACE, CHARACTER_MOUTH, CHARACTER_NECK];

    /// <summary>Where people and pets wear what a finger can take off them.</summary>
    internal static SocketTag?[] Worn => _worn ??=
    [
        .. Dolls, CHARACTER_WIG,
        CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT, CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT, PET_NECK, PET_MOUTH_ACCESSROY,
    ];

    internal static SocketTag?[] Hands => _hands ??= [CHARACTER_HAND_LEFT, CHARACTER_HAND_RIGHT];

    internal static SocketTag?[] Gloves => _gloves ??= [CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT];

    /// <summary>All that people, pets and dolls have of their own, and so may have beside each other.</summary>
    internal static SocketTag?[] OnBodies => _onBodies ??= [.. Worn, .. Hands, CHARACTER_OUTFIT];

    /// <summary>The tag of the first entry with exactly this key, or none.</summary>
    public static SocketTag? GetSocketTag(string key)
    {
        if (instance == null) instance = Resources.Load<SocketTagValues>(RESOURCE);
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

    /// <summary>For a game's list of assets: a tag named after each key, and the registry that holds them.</summary>
    public static IReadOnlyList<Asset> DefineAssets()
    {
        var standard = typeof(SocketTagValues).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Select(key => (Key: key.Name, Tag: DefineTag(key.Name)))
            .ToList();
        var registry = new Asset<SocketTagValues>(RESOURCE, () => new SocketTagValues
        {
            tags = [.. standard.Select(entry => new SocketTagModule { Key = entry.Key, Value = entry.Tag })],
        });
        return [registry, .. standard.Select(entry => entry.Tag)];
    }

    /// <summary>A tag for a game's list of assets; sockets and items can only be saved with tags that are in it.</summary>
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
