using Content.Pirates;
using static Content.Pictures.Station;

namespace Content.Puzzles;

/// <summary>Five keys in as many places. Each is there only once it is its turn, and until the child has taken it.</summary>
public static class HiddenKeys
{
    public static readonly HiddenKey Red = new("Red key", KeyRed, () => LivingRoom.Definition);
    public static readonly HiddenKey Yellow = new("Yellow key", KeyYellow, () => Garden.Definition);
    public static readonly HiddenKey Green = new("Green key", KeyGreen, () => Shop.Definition);
    public static readonly HiddenKey Blue = new("Blue key", KeyBlue, () => Bedroom.Definition);
    public static readonly HiddenKey Pink = new("Pink key", KeyPink, () => Playground.Definition);

    /// <summary>In the order in which their board shows them.</summary>
    public static HiddenKey[] All => [Red, Yellow, Green, Blue, Pink];

    /// <summary>Adds what makes one of them appear after the other, whichever place the child is in.</summary>
    public static void AddKeyHunt()
    {
        KeyManager hunt = new GameObject("Key hunt").AddComponent<KeyManager>();
        hunt.key1 = Watch(Red);
        hunt.key2 = Watch(Yellow);
        hunt.key3 = Watch(Green);
        hunt.key4 = Watch(Blue);
        hunt.key5 = Watch(Pink);
    }

    public static void HideKey(this Stage room, HiddenKey key, float x, float y)
    {
        Toy toy = room.Take(Toy.Loose(key.Look, Stuff.Metal), x, y).Named(key.Name).Unlocks().Says(Sounds.Magic.Sparkle).Tagged(key.Tag);
        toy.When(toy.Draggable.pointerDown).Puffs(Puff.Sparkles, 0, -20);
        toy.Root.Marked(key.Name).Hidden();
    }

    private static KeyManager.KeyWatcher Watch(HiddenKey key) => new()
    {
        keyReference = Fittings.ReferenceTo(key.Name),
        sceneReference = key.Place().Value.SaveHierarchy,
    };
}

/// <param name="Name">Marks it in its room, so it never changes.</param>
/// <param name="Place">Where it is hidden.</param>
public sealed record HiddenKey(string Name, Picture Look, Func<PlaceDefinition> Place) : IBringsAsset
{
    /// <summary>Of its hook.</summary>
    public Asset<SocketTag> Tag { get; } = SocketTagValues.DefineTag(Name.ToUpperInvariant().Replace(' ', '_'));

    IEnumerable<Asset> IBringsAsset.Assets => [Tag];
}
