using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>A kind of plant that children can sow: tomatoes, pumpkins, or lollipops that grow from a sweet.</summary>
/// <param name="States">Pictures from the sprout to the grown plant. Each has its pivot where the plant leaves the earth.</param>
/// <param name="Fruit">The <see cref="Toy.Template"/> of the fruits.</param>
/// <param name="FruitPositions">Where the fruits hang, in pixels from that pivot.</param>
/// <param name="Seed">The picture of a single seed, which is drawn large enough for small fingers.</param>
/// <param name="Bag">Pictures of the seed bag: full, half full and empty.</param>
public sealed record Crop(
    string Name, Picture[] States, Asset<GameObject> Fruit, (float X, float Y)[] FruitPositions, Picture Seed, Picture[] Bag)
{
    private static readonly Asset<GameObject> _tomato = Toy.FoodTemplate("Picked tomato", FruitTomato);
    private static readonly Asset<GameObject> _pumpkin = Toy.FoodTemplate("Picked pumpkin", FruitPumpkin);
    private static readonly Asset<GameObject> _lollipop = Toy.FoodTemplate("Picked lollipop", FruitLollipop1);

    public static readonly Crop Tomatoes = new(
        "Tomato",
        States: [Tomato1, Tomato2, Tomato3, Tomato4, Tomato5],
        Fruit: _tomato,
        FruitPositions: [(-30, -104), (26, -112), (-24, -66), (28, -70)],
        Seed: SeedTomato,
        Bag: [SeedBagTomatoFull, SeedBagTomatoHalf, SeedBagTomatoEmpty]);

    public static readonly Crop Pumpkins = new(
        "Pumpkin",
        States: [Pumpkin1, Pumpkin2, Pumpkin3, Pumpkin4, Pumpkin5],
        Fruit: _pumpkin,
        FruitPositions: [(-46, -56), (44, -62), (0, -92)],
        Seed: SeedPumpkin,
        Bag: [SeedBagPumpkinFull, SeedBagPumpkinHalf, SeedBagPumpkinEmpty]);

    public static readonly Crop Lollipops = new(
        "Lollipop",
        States: [Lollipop1, Lollipop2, Lollipop3, Lollipop4, Lollipop5],
        Fruit: _lollipop,
        FruitPositions: [(-42, -92), (42, -96), (-24, -128), (26, -132), (0, -148)],
        Seed: SeedLollipop,
        Bag: [SeedBagLollipopFull, SeedBagLollipopHalf, SeedBagLollipopEmpty]);

    internal Sprite[] Sprites => [.. States.Select(state => state.Value)];

    internal SeedBase.FruitSetup[] FruitSetups =>
        [.. FruitPositions.Select(fruit => new SeedBase.FruitSetup { fruitPosition = Board.Offset(fruit.X, fruit.Y) })];

    /// <summary>Makes this plant grow from a seed or a seed bag.</summary>
    internal void SetUp(SeedBase seed)
    {
        seed.plantStates = Sprites;
        seed.fruit = Fruit;
        seed.fruitPositions = FruitSetups;
    }
}
