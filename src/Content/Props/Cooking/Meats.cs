using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>What is raw at first, and has its own pictures for done and burnt.</summary>
public static class Meats
{
    private static readonly Bitten
        _bitten = new(SteakRaw, SteakBurnt, FishRaw, FishBurnt, SausageRaw, SausageBurnt, EggRaw, EggBurnt),
        _bittenDrumsticks = Bitten.FromTheLeft(ChickenRaw, ChickenBurnt);

    public static Toy NewSteak() => New(SteakRaw, Steak1, SteakBurnt);

    public static Toy NewChicken() => New(ChickenRaw, Chicken1, ChickenBurnt);

    public static Toy NewFish() => New(FishRaw, Fish1, FishBurnt);

    public static Toy NewSausage() => New(SausageRaw, Sausage1, SausageBurnt);

    public static Toy NewFriedEgg() => New(EggRaw, Egg1, EggBurnt);

    private static Toy New(Picture raw, Picture done, Picture burnt) =>
        Toy.LooseFood(raw).Cooks(done, burnt).TakesSauces(done);
}
