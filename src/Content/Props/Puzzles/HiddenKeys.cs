using Content.Pirates;
using static Content.Pictures.Station;

namespace Content.Puzzles;

/// <summary>
/// The hunt for five keys in five places. Only one key can be found at a time. When the child takes it, the next one appears in its place.
/// </summary>
public static class HiddenKeys
{
    public static readonly HiddenKey Red = new("Red key", KeyRed, LivingRoom.Definition);
    public static readonly HiddenKey Yellow = new("Yellow key", KeyYellow, Garden.Definition);
    public static readonly HiddenKey Green = new("Green key", KeyGreen, Shop.Definition);
    public static readonly HiddenKey Blue = new("Blue key", KeyBlue, Bedroom.Definition);
    public static readonly HiddenKey Pink = new("Pink key", KeyPink, Playground.Definition);

    /// <summary>All keys, in the order in which their <see cref="KeyBoards">board</see> shows them.</summary>
    public static HiddenKey[] All => [Red, Yellow, Green, Blue, Pink];

    /// <summary>
    /// Adds the component that lets one key after another appear. It belongs to no place and runs as long as the game, because the keys are
    /// in different places.
    /// </summary>
    public static void AddKeyHunt()
    {
        KeyManager hunt = new GameObject("Key hunt").AddComponent<KeyManager>();

        // The keys appear in a random order. But the hunt saves its progress by these numbers, so they must never change.
        hunt.key1 = NewWatcher(Red);
        hunt.key2 = NewWatcher(Yellow);
        hunt.key3 = NewWatcher(Green);
        hunt.key4 = NewWatcher(Blue);
        hunt.key5 = NewWatcher(Pink);
    }

    /// <summary>Adds a key to its place, where it stays invisible until the hunt lets it appear.</summary>
    public static void HideKey(this Stage room, HiddenKey key, float x, float y)
    {
        Toy toy = room.AddToy(Toy.FromPicture(key.Look, Stuff.Metal), x, y).Named(key.Name);
        toy.Unlocks().SoundsWhenTapped(Sounds.Magic.Sparkle).FitsInto(key.Tag);
        toy.When(toy.Draggable.pointerDown).Puffs(Puff.Sparkles, 0, -20);
        toy.Root.FindableAs(key.Name).Hidden();
    }

    private static KeyManager.KeyWatcher NewWatcher(HiddenKey key) => new()
    {
        keyReference = FindableObjects.ReferenceTo(key.Name),
        sceneReference = key.Place.Value.SaveHierarchy,
    };
}

/// <summary>One of the keys that a child can hunt for.</summary>
/// <param name="Name">
/// The name by which the hunt finds the key in its place. The tag is named after it as well. Both names are saved, so they must never
/// change.
/// </param>
/// <param name="Place">The place in which the key is hidden.</param>
public sealed record HiddenKey(string Name, Picture Look, PlaceDefinition Place) : IHasAssets
{
    /// <summary>The tag that the key shares with its hook on the <see cref="KeyBoards">key board</see>, and with nothing else.</summary>
    public Asset<SocketTag> Tag { get; } = SocketTagValues.DefineTag(Name.ToUpperInvariant().Replace(' ', '_'));

    IEnumerable<Asset> IHasAssets.Assets => [Tag];
}
