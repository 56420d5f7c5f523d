using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>What is raw at first, and has its own pictures for done and burnt.</summary>
public static class Meats
{
    public static readonly ToyKind Steak = Meat(SteakRaw, Steak1, SteakBurnt);
    public static readonly ToyKind Chicken = Meat(ChickenRaw, Chicken1, ChickenBurnt);
    public static readonly ToyKind Fish = Meat(FishRaw, Fish1, FishBurnt);
    public static readonly ToyKind Sausage = Meat(SausageRaw, Sausage1, SausageBurnt);
    public static readonly ToyKind FriedEgg = Meat(EggRaw, Egg1, EggBurnt);

    private static readonly Bitten _bitten = new(SteakRaw, SteakBurnt, FishRaw, FishBurnt, SausageRaw, SausageBurnt, EggRaw, EggBurnt);
    private static readonly Bitten _bittenDrumsticks = Bitten.FromTheLeft(ChickenRaw, ChickenBurnt);

    private static ToyKind Meat(Picture raw, Picture done, Picture burnt) =>
        new(raw, Stuff.Food) { Powers = toy => toy.Tasty().Cooks(done, burnt).TakesSauces(done) };
}
