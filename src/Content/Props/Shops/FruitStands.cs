using Content.Cooking;
using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>Crates of fruit that never run out.</summary>
public static class FruitStands
{
    private static readonly ToyKind[] _kinds =
        [Foods.RedApple, Foods.Lemon, Foods.Pear, Foods.Tangerine, Foods.Strawberry, Foods.KiwiFruit];

    private static readonly Asset<GameObject>[] _fruit =
    [
        .. _kinds.Zip(
            ["Apple", "Lemon", "Pear", "Tangerine", "Strawberry", "Kiwi"],
            (kind, name) => Toy.Template($"Shop/{name}", () => kind.New().ForSale())),
    ];

    public static void AddFruitStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Fruit stand", x, y, shadow: 160);
        Piece thief = stand.Put(Icons.Monkey, -30, -130).High(84).IgnoredByFingers();
        stand.Put(FruitStand).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Sounds(Sounds.Isle.Monkey).Peeks(thief, 0, -74);
        stand.Shelf(-152, 152, -366);
        foreach ((int index, Picture fruit) in _kinds.Select(kind => kind.Look).Index())
        {
            Piece crate = stand.Thing($"Crate of {fruit.Value.Name}", -96 + index % 3 * 96, -162 + index / 3 * 56);
            crate.Put(CrateBack);
            foreach ((float across, float up) in new (float, float)[] { (-26, 12), (0, 12), (26, 12), (-12, 26), (14, 26) })
                crate.Put(fruit, across, -up).High(32);
            crate.Layers(CrateFront).Dispenses(_fruit[index]).Wobbles();
        }
        foreach (float heap in new float[] { -182, -126 }) stand.Shelf(-144, 144, heap);
    }
}
