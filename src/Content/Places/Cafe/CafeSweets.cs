using Content.Cooking;

namespace Content;

/// <summary>The machines on the sweet counter that make something of fruit, with fruit beside them, and the cotton candy.</summary>
internal static class CafeSweets
{
    private const float FRUIT_HIGH = 40, FRUIT_EVERY = 58;

    private static readonly Asset<GameObject>[] _fruits =
    [
        Fruit("Strawberry", Icons.Strawberry, 0xf0455a), Fruit("Tangerine", Icons.Tangerine, 0xff9433),
        Fruit("Banana", Icons.Banana, 0xffd94a), Fruit("Kiwi", Icons.KiwiFruit, 0x9bd04f),
        Fruit("Blueberries", Icons.Blueberries, 0x7d7be0), Fruit("Grapes", Icons.Grapes, 0xa06bd6),
        Fruit("Peach", Icons.Peach, 0xffb08a), Fruit("Coconut", Icons.Coconut, 0xfff6e6),
    ];

    public static void AddCafeSweets(this Stage room)
    {
        room.AddFruitShelf(1830, 300, _fruits[..4]);
        room.AddFruitShelf(2086, 300, _fruits[4..]);
        room.CounterTop(1950, 380);
    }

    private static void AddFruitShelf(this Stage room, float x, float y, Asset<GameObject>[] fruits)
    {
        Piece shelf = room.Thing("Fruit shelf", x, y).Layers(Pictures.Cafe.Shelf).Answers(Sounds.Tap.Wood);
        foreach ((int i, Asset<GameObject> fruit) in fruits.Index()) shelf.Refills((i - 1.5f) * FRUIT_EVERY, -4, fruit);
        shelf.Shelf(-122, 122, -4);
    }

    private static Asset<GameObject> Fruit(string name, Picture picture, int juice) =>
        Toy.Template($"Cafe/{name}", () => Toy.LooseFood(picture, FRUIT_HIGH).WithJuice(juice));
}
