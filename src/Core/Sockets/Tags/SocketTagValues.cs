using System.Reflection;

/// <summary>
/// Finds the standard tags, by which code recognises sockets such as seats, mouths, plates and bins. It is an asset itself, which lists the
/// tags. Saves know the class without a namespace.
/// </summary>
[Saved]
public partial class SocketTagValues : DataAsset
{
    private const string ASSET_NAME = "SocketTagValues";

    private static SocketTagValues? _instance; // is loaded when it is first needed
    private static TagGroups? _groups; // is made when it is first needed

    public List<SocketTagModule> tags = [];

    /// <summary>The tags of the sockets that dolls and most animals have.</summary>
    internal static SocketTag?[] Dolls => Groups.Dolls;

    /// <summary>The tags of the sockets in which people, pets and dolls wear what a finger can take off them.</summary>
    internal static SocketTag?[] Worn => Groups.Worn;

    /// <summary>The tags of the sockets in people's hands.</summary>
    internal static SocketTag?[] Hands => Groups.Hands;

    /// <summary>The tags of the sockets in which people wear gloves.</summary>
    internal static SocketTag?[] Gloves => Groups.Gloves;

    /// <summary>The tags of all sockets on the bodies of people, pets and dolls.</summary>
    internal static SocketTag?[] OnBodies => Groups.OnBodies;

    private static TagGroups Groups => _groups ??= new TagGroups();

    /// <summary>Finds the tag with a key, such as <c>CHARACTER_HAT</c>.</summary>
    /// <returns>The tag, or null if no tag has that key.</returns>
    public static SocketTag? GetSocketTag(string key)
    {
        if (_instance == null) _instance = Resources.Load<SocketTagValues>(ASSET_NAME);
        if (_instance == null)
        {
            Debug.LogError("SocketTagValues not found! Call a Framework developer NOW!");
            return null;
        }
        foreach (SocketTagModule entry in _instance.tags)
        {
            if (entry?.Key == key) return entry.Value;
        }
        return null;
    }

    /// <summary>
    /// Makes the assets that this class finds: the one that lists the tags, and a tag for each public static property, with the property's
    /// name.
    /// </summary>
    /// <remarks>So all public static properties must be tags. The groups of tags above are internal for this reason.</remarks>
    public static IReadOnlyList<Asset> DefineAssets()
    {
        var standard = typeof(SocketTagValues).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Select(property => (Key: property.Name, Tag: DefineTag(property.Name)))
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
        _instance = null;
        _groups = null;
    }

    [Saved]
    public class SocketTagModule
    {
        public string? Key;
        public SocketTag? Value;
    }

    /// <summary>Tags that belong together. They are kept, as a socket is often compared with them.</summary>
    private sealed class TagGroups
    {
        public readonly SocketTag?[] Dolls = [CHARACTER_HAT, CHARACTER_FACE, CHARACTER_MOUTH, CHARACTER_NECK];
        public readonly SocketTag?[] Hands = [CHARACTER_HAND_LEFT, CHARACTER_HAND_RIGHT];
        public readonly SocketTag?[] Gloves = [CHARACTER_GLOVE_LEFT, CHARACTER_GLOVE_RIGHT];
        public readonly SocketTag?[] Worn;
        public readonly SocketTag?[] OnBodies;

        public TagGroups()
        {
            Worn = [.. Dolls, .. Gloves, CHARACTER_WIG, CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT, PET_NECK, PET_MOUTH_ACCESSROY];
            OnBodies = [.. Worn, .. Hands, CHARACTER_OUTFIT];
        }
    }
}
