namespace Content.Plants;

/// <summary>Flowers, potted plants and leaves to carry about. Some of them grow for a while when they are watered.</summary>
public static class Flowers
{
    private const float WATERED_SCALE = 1.3f; // the size of a watered plant, as a share of its size before
    private const float SECONDS_TO_GROW = 0.8f;

    public static readonly ToyKind PottedPlant = new(Icons.PottedPlant, Stuff.Plant, Height: 64)
    {
        SetUp = toy => toy.Thirsty().Tapped.Swings(),
    };
    public static readonly ToyKind Cactus = new(Icons.Cactus, Stuff.Plant, Height: 62, Sounds.Tap.Boing)
    {
        SetUp = toy => toy.Thirsty().Tapped.Shakes(),
    };
    public static readonly ToyKind Sunflower = new(Icons.Sunflower, Stuff.Plant, Height: 70)
    {
        SetUp = toy => toy.Thirsty().Tapped.Swings(),
    };

    public static readonly ToyKind Bouquet = new(Icons.Bouquet, Stuff.Plant, Height: 74)
    {
        SetUp = PuffsHearts,
        GrippedAt = new(12, -22),
    };
    public static readonly ToyKind Rose = Blossom(Icons.Rose, height: 60);
    public static readonly ToyKind Tulip = Blossom(Icons.Tulip, height: 60);
    public static readonly ToyKind Hibiscus = Blossom(Icons.Hibiscus, height: 46);

    public static readonly ToyKind MapleLeaf = new(Icons.MapleLeaf, Stuff.Plant, Height: 44)
    {
        SetUp = toy => toy.WornInTheHair().Tapped.Spins(),
    };
    public static readonly ToyKind FourLeafClover = new(Icons.FourLeafClover, Stuff.Plant, Height: 44, Sounds.Magic.Success)
    {
        SetUp = toy => toy.BecomesFodder().Tapped.Spins(),
    };

    /// <summary>
    /// Makes a plant grow when it is watered. It stays large until it is thrown away. Call this after adding the plant's pictures.
    /// </summary>
    public static Toy Thirsty(this Toy plant)
    {
        float height = Board.Pixels(plant.Outline.Max.Y);
        float usualScale = plant.Scale;
        ActionTransform growth = Motions.Grow(plant.FirstPicture, usualScale * WATERED_SCALE, SECONDS_TO_GROW);
        growth.m_transform.Scale.origin = new Vector3(usualScale, usualScale, 1);
        plant.Root.BeforeComingBack()?.Does(growth.Revert);

        // The lure reaches as far above the plant as the plant is high, since a can is held over it.
        Piece lure = plant.Root.AddLure(Soils.WATERING_LURE, 0, -height, width: 90, height: 2 * height);
        lure.GetsWet().Does(growth.Execute).Sounds(Sounds.Farm.Sprout).Wobbles(plant.Look).Puffs(Puff.Sparkles);
        return plant;
    }

    /// <summary>A flower that people wear in their hair.</summary>
    private static ToyKind Blossom(Picture look, float height) =>
        new(look, Stuff.Plant, height) { SetUp = toy => PuffsHearts(toy.WornInTheHair()) };

    private static void PuffsHearts(Toy flower) => flower.Tapped.PuffsFromTop(Puff.Hearts);
}
