using Content.Cooking;
using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A stand with six crates of fruit that never run out. When it is touched, a monkey peeks out behind it.</summary>
public static class FruitStands
{
    private const int CRATES_IN_A_ROW = 3;
    private const float FRUIT_HEIGHT = 32; // pixels, of the fruit that is seen in a crate

    private static readonly ToyKind[] _kinds =
        [Foods.RedApple, Foods.Lemon, Foods.Pear, Foods.Tangerine, Foods.Strawberry, Foods.KiwiFruit];

    // What the child takes out of the crates, in the order of the kinds.
    private static readonly Asset<GameObject>[] _templates =
    [
        .. _kinds.Zip(
            ["Apple", "Lemon", "Pear", "Tangerine", "Strawberry", "Kiwi"],
            (kind, name) => Toy.Template($"Shop/{name}", () => kind.New().ForSale())),
    ];

    // Where fruit is seen in a crate, from the crate's foot.
    private static readonly (float X, float Y)[] _fruitInCrate = [(-26, -12), (0, -12), (26, -12), (-12, -26), (14, -26)];

    public static void AddFruitStand(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Fruit stand", x, y, shadowRadius: 160);
        Piece monkey = stand.Put(Icons.Monkey, -30, -130).ScaledToHeight(84).IgnoredByFingers();
        stand.Put(FruitStand).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Sounds(Sounds.PuzzleIsland.Monkey).Peeks(monkey, 0, -74);
        stand.AddShelf(left: -152, right: 152, y: -366);
        for (int i = 0; i < _kinds.Length; i++)
        {
            int column = i % CRATES_IN_A_ROW;
            int row = i / CRATES_IN_A_ROW;
            stand.AddCrate(_kinds[i].Look, _templates[i], -96 + column * 96, -162 + row * 56);
        }

        // Things can also be put on the fruit.
        stand.AddShelf(left: -144, right: 144, y: -182);
        stand.AddShelf(left: -144, right: 144, y: -126);
    }

    private static void AddCrate(this Piece stand, Picture fruit, Asset<GameObject> template, float x, float y)
    {
        Piece crate = stand.AddGroup($"Crate of {fruit.Value.Name}", x, y);
        crate.Put(CrateBack);
        foreach ((float fruitX, float fruitY) in _fruitInCrate) crate.Put(fruit, fruitX, fruitY).ScaledToHeight(FRUIT_HEIGHT);
        crate.Layers(CrateFront).Dispenses(template).Wobbles();
    }
}
