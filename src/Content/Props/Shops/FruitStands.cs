using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>Crates of fruit that never run out.</summary>
public static class FruitStands
{
    private static readonly Picture[] _fruitLooks =
        [Icons.RedApple, Icons.Lemon, Icons.Pear, Icons.Tangerine, Icons.Strawberry, Icons.KiwiFruit];

    private static readonly Asset<GameObject>[] _fruit =
    [
        .. _fruitLooks.Zip(
            ["Apple", "Lemon", "Pear", "Tangerine", "Strawberry", "Kiwi"],
            (look, name) => Toy.Template($"Shop/{name}", () => Toy.LooseFood(look, high: 40).ForSale())),
    ];

    public static void AddFruitStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Fruit stand", x, y, shadow: 160);
        Piece thief = stand.Put(Icons.Monkey, -30, -130).High(84).Unmeasured();
        stand.Put(FruitStand).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Sounds(Sounds.Isle.Monkey).Peeks(thief, 0, -74);
        foreach ((int index, Picture fruit) in _fruitLooks.Index())
        {
            Piece crate = stand.Thing($"Crate of {fruit.Value.Name}", -96 + index % 3 * 96, -162 + index / 3 * 56);
            crate.Put(CrateBack);
            foreach ((float across, float up) in ((float, float)[])[(-26, 12), (0, 12), (26, 12), (-12, 26), (14, 26)])
                crate.Put(fruit, across, -up).High(32);
            crate.Layers(CrateFront).Dispenses(_fruit[index]).Wobbles();
        }
    }
}
