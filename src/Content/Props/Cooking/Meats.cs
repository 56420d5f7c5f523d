using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>Meat, fish and eggs, which are raw at first. A fire cooks and then burns them. All sauces can be put on them.</summary>
public static class Meats
{
    public static readonly ToyKind Steak = Meat(SteakRaw, Steak1, SteakBurnt);
    public static readonly ToyKind Chicken = Meat(ChickenRaw, Chicken1, ChickenBurnt);
    public static readonly ToyKind Fish = Meat(FishRaw, Fish1, FishBurnt);
    public static readonly ToyKind Sausage = Meat(SausageRaw, Sausage1, SausageBurnt);
    public static readonly ToyKind FriedEgg = Meat(EggRaw, Egg1, EggBurnt);

    private static ToyKind Meat(Picture raw, Picture done, Picture burnt) =>
        new(raw, Stuff.Food) { SetUp = toy => toy.BecomesFood().Cooks(done, burnt).TakesSauces(done) };
}
