namespace Content.Plants;

/// <summary>Makes seeds to drop into soil, and bags of seeds to pour over it. Once they are used up, they come back.</summary>
public static class Seeds
{
    private const float POURING_ANGLE = 150; // degrees by which a bag tilts
    private const int SEEDS_PER_BAG = 5; // each makes one plant

    /// <summary>What falls out of any bag. The seeds are too small to tell apart.</summary>
    private static readonly Puff _fallingSeeds = new("Seeds", new(Pictures.Plants.SeedTomato)
    {
        Count = 0, // none at once: they fall one after another
        PerSecond = 8,
        Size = 0.14f,
        Speed = 0.4f,
        Gravity = 1,
        Seconds = 0.5f,
        SpreadDegrees = 30,
    });

    /// <summary>Makes a single seed. Dropped into free soil, it grows there until the plant is cleared.</summary>
    public static Toy NewSeed(this Crop crop)
    {
        Toy seed = Toy.FromPicture(crop.Seed, Stuff.Plant, height: 40).FitsInto(SocketTagValues.MISC_SEED);
        crop.SetUp(seed.Root.Add<Seed>());
        return seed;
    }

    /// <summary>Makes a bag of seeds. Held over free soil, it tilts and pours, and soon a plant grows there.</summary>
    public static Toy NewSeedBag(this Crop crop)
    {
        Toy bag = Toy.FromPicture(crop.Bag[0], Stuff.Paper).SoundsWhenTapped(Sounds.Toy.Rattle)
            .TiltsOverLure(Soils.FREE_SOIL_LURE, POURING_ANGLE, Sounds.Farm.SeedsFall, _fallingSeeds, 0, -46);

        // A picture for each number of seeds that were used, from none to all. With three pictures, these are: full, full, full, half full,
        // half full, empty.
        var looks = new Picture[SEEDS_PER_BAG + 1];
        for (int used = 0; used <= SEEDS_PER_BAG; used++) looks[used] = crop.Bag[used * (crop.Bag.Length - 1) / SEEDS_PER_BAG];
        ActionSpriteAnimator filling = bag.Root.AddStepAnimation(bag.FirstPicture, looks);

        SeedBag seeds = bag.Root.Add<SeedBag>();
        crop.SetUp(seeds);
        seeds.interactionsCustomizer.useSnapModule = false; // the bag stays under the finger while it pours
        seeds.seedsCount = SEEDS_PER_BAG;
        seeds.destroyWhenFinished = true;
        seeds.animator = filling;
        return bag;
    }
}
