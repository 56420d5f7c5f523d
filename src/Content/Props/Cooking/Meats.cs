using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>What is raw at first, and has its own pictures for done and burnt.</summary>
public static class Meats
{
    private static readonly Bitten _bitten = new(
        SteakRaw, SteakBurnt, ChickenRaw, ChickenBurnt, FishRaw, FishBurnt, SausageRaw, SausageBurnt, EggRaw, EggBurnt);

    public static Toy NewSteak() => Toy.LooseFood(SteakRaw).Cooks(Steak1, SteakBurnt);

    public static Toy NewChicken() => Toy.LooseFood(ChickenRaw).Cooks(Chicken1, ChickenBurnt);

    public static Toy NewFish() => Toy.LooseFood(FishRaw).Cooks(Fish1, FishBurnt);

    public static Toy NewSausage() => Toy.LooseFood(SausageRaw).Cooks(Sausage1, SausageBurnt);

    public static Toy NewFriedEgg() => Toy.LooseFood(EggRaw).Cooks(Egg1, EggBurnt);
}
