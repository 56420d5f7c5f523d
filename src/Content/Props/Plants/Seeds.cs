namespace Content.Plants;

/// <summary>Seeds to drop into soil, and bags of them to shake over it. Both come back where they were.</summary>
public static class Seeds
{
    private const float POURS_AT = 150; // degrees
    private const int IN_A_BAG = 5;

    private static readonly Puff _seeds = new("Seeds", new(Pictures.Plants.SeedTomato)
    {
        Count = 0,
        PerSecond = 8,
        Size = 0.14f,
        Speed = 0.4f,
        Gravity = 1,
        Seconds = 0.5f,
        Fan = 30,
    });

    /// <summary>Dropped into free soil, it grows there until the plant is cleared.</summary>
    public static Toy NewSeed(this Crop crop)
    {
        Toy seed = Toy.Loose(crop.Seed, Stuff.Plant, height: 40).Tagged(SocketTagValues.MISC_SEED);
        crop.Teach(seed.Root.Add<Seed>());
        return seed;
    }

    /// <summary>Held over free soil, it pours; after two seconds something grows.</summary>
    public static Toy NewSeedBag(this Crop crop)
    {
        Toy bag = Toy.Loose(crop.Bag[0], Stuff.Paper).Says(Sounds.Toy.Rattle)
            .ReactsOver(Soils.FREE_SOIL, POURS_AT, Sounds.Farm.SeedsFall, _seeds, 0, -46);
        ActionSpriteAnimator look = bag.Root.FlipBook(bag.FirstPicture,
            [.. Enumerable.Range(0, IN_A_BAG + 1).Select(used => crop.Bag[used * (crop.Bag.Length - 1) / IN_A_BAG])]);

        SeedBag seeds = bag.Root.Add<SeedBag>();
        crop.Teach(seeds);
        seeds.interactionsCustomizer.useSnapModule = false;
        seeds.seedsCount = IN_A_BAG;
        seeds.destroyWhenFinished = true;
        seeds.animator = look;
        return bag;
    }
}
