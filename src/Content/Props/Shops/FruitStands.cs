using Content.Cooking;
using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>Crates of fruit that never run out.</summary>
public static class FruitStands
{
    private static readonly (Picture Look, Asset<GameObject> Template)[] _fruit =
    [
        Fruit("Apple", Foods.RedApple), Fruit("Lemon", Foods.Lemon), Fruit("Pear", Foods.Pear),
        Fruit("Tangerine", Foods.Tangerine), Fruit("Strawberry", Foods.Strawberry), Fruit("Kiwi", Foods.KiwiFruit),
    ];

    public static void AddFruitStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Fruit stand", x, y, shadow: 160);
        Piece thief = stand.Put(Icons.Monkey, -30, -130).High(84).Unmeasured();
        stand.Put(FruitStand).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Sounds(Sounds.Isle.Monkey).Peeks(thief, 0, -74);
        foreach ((int index, (Picture fruit, Asset<GameObject> template)) in _fruit.Index())
        {
            Piece crate = stand.Thing($"Crate of {fruit.Value.Name}", -96 + index % 3 * 96, -162 + index / 3 * 56);
            crate.Put(CrateBack);
            foreach ((float across, float up) in ((float, float)[])[(-26, 12), (0, 12), (26, 12), (-12, 26), (14, 26)])
                crate.Put(fruit, across, -up).High(32);
            crate.Layers(CrateFront).Dispenses(template).Wobbles();
        }
    }

    private static (Picture, Asset<GameObject>) Fruit(string name, ToyKind fruit) =>
        (fruit.Look, Toy.Template($"Shop/{name}", () => fruit.New().ForSale()));
}
