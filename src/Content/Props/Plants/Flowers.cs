namespace Content.Plants;

/// <summary>Flowers and leaves that lie or stand about.</summary>
public static class Flowers
{
    public static readonly ToyKind PottedPlant = new(Icons.PottedPlant, Stuff.Plant, 64) { Powers = toy => toy.Thirsty().Tapped.Swings() };
    public static readonly ToyKind Cactus = new(Icons.Cactus, Stuff.Plant, 62, Sounds.Tap.Boing)
    {
        Powers = toy => toy.Thirsty().Tapped.Shakes(),
    };
    public static readonly ToyKind Sunflower = new(Icons.Sunflower, Stuff.Plant, 70) { Powers = toy => toy.Thirsty().Tapped.Swings() };

    public static readonly ToyKind Bouquet = new(Icons.Bouquet, Stuff.Plant, 74) { Powers = IsLoved, GrippedAt = new(12, -22) };
    public static readonly ToyKind Rose = Blossom(Icons.Rose, 60);
    public static readonly ToyKind Tulip = Blossom(Icons.Tulip, 60);
    public static readonly ToyKind Hibiscus = Blossom(Icons.Hibiscus, 46);

    public static readonly ToyKind MapleLeaf = new(Icons.MapleLeaf, Stuff.Plant, 44) { Powers = toy => toy.WornInTheHair().Tapped.Spins() };
    public static readonly ToyKind FourLeafClover = new(Icons.FourLeafClover, Stuff.Plant, 44, Sounds.Magic.Success)
    {
        Powers = toy => toy.Fodder().Tapped.Spins(),
    };

    // Times; seconds.
    private const float GROWS_BY = 1.3f;
    private const float GROWS_IN = 0.8f;

    private static readonly Bitten _bitten = new(Icons.FourLeafClover);

    /// <summary>It is glad of water, and grows. Said after its pictures.</summary>
    public static Toy Thirsty(this Toy plant)
    {
        float top = Board.Pixels(plant.Outline.Max.Y);
        float small = plant.Scale;
        ActionTransform growth = Motions.Grow(plant.FirstPicture, small * GROWS_BY, GROWS_IN);
        growth.m_transform.Scale.origin = new Vector3(small, small, 1);
        plant.Root.BeforeComingBack()?.Does(growth.Revert);
        plant.Root.Lure(Soils.SOIL, 0, -top, width: 90, height: 2 * top).GetsWet()
            .Does(growth.Execute).Sounds(Sounds.Farm.Sprout).Wobbles(plant.Look).Puffs(Puff.Sparkles);
        return plant;
    }

    private static ToyKind Blossom(Picture look, float height) =>
        new(look, Stuff.Plant, height) { Powers = toy => IsLoved(toy.WornInTheHair()) };

    private static void IsLoved(Toy flower) => flower.Tapped.PuffsOver(Puff.Hearts);
}
