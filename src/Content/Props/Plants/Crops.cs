using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>What can be sown: how it grows, what hangs on it, and where.</summary>
/// <param name="States">From the sprout to the grown plant, each with the earth at its pivot.</param>
/// <param name="Fruit">A <see cref="Toy.Template"/>.</param>
/// <param name="Places">Of the fruits' pivots, in pixels from the earth.</param>
/// <param name="Seed">Large enough for small fingers.</param>
/// <param name="Bag">Full, half full and empty.</param>
public sealed record Crop(
    string Name, Picture[] States, Asset<GameObject> Fruit, (float X, float Y)[] Places, Picture Seed, Picture[] Bag)
{
    private static readonly Bitten _bitten = new(FruitTomato, FruitPumpkin);
    private static readonly Bitten _onSticks = Bitten.FromAbove(FruitLollipop1);

    private static readonly Asset<GameObject> _tomato = Toy.FoodTemplate("Picked tomato", FruitTomato);
    private static readonly Asset<GameObject> _pumpkin = Toy.FoodTemplate("Picked pumpkin", FruitPumpkin);
    private static readonly Asset<GameObject> _lollipop = Toy.FoodTemplate("Picked lollipop", FruitLollipop1);

    public static readonly Crop Tomatoes = new(
        "Tomato",
        [Tomato1, Tomato2, Tomato3, Tomato4, Tomato5],
        _tomato,
        [(-30, -104), (26, -112), (-24, -66), (28, -70)],
        SeedTomato,
        [SeedBagTomatoFull, SeedBagTomatoHalf, SeedBagTomatoEmpty]);

    public static readonly Crop Pumpkins = new(
        "Pumpkin",
        [Pumpkin1, Pumpkin2, Pumpkin3, Pumpkin4, Pumpkin5],
        _pumpkin,
        [(-46, -56), (44, -62), (0, -92)],
        SeedPumpkin,
        [SeedBagPumpkinFull, SeedBagPumpkinHalf, SeedBagPumpkinEmpty]);

    /// <summary>What a sweet grows into.</summary>
    public static readonly Crop Lollipops = new(
        "Lollipop",
        [Lollipop1, Lollipop2, Lollipop3, Lollipop4, Lollipop5],
        _lollipop,
        [(-42, -92), (42, -96), (-24, -128), (26, -132), (0, -148)],
        SeedLollipop,
        [SeedBagLollipopFull, SeedBagLollipopHalf, SeedBagLollipopEmpty]);

    internal Sprite[] Sprites => [.. States.Select(state => state.Value)];

    internal SeedBase.FruitSetup[] FruitPlaces =>
        [.. Places.Select(place => new SeedBase.FruitSetup { fruitPosition = Board.Offset(place.X, place.Y) })];

    internal void Teach(SeedBase seed)
    {
        seed.plantStates = Sprites;
        seed.fruit = Fruit;
        seed.fruitPositions = FruitPlaces;
    }
}
