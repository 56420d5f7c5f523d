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

    // Nothing reads these fields. Declaring them gives raw and burnt meat its pictures with bites out of it. Those of cooked meat, such as
    // Steak1 to Steak4, are drawn.
    private static readonly Picture[] _bitten =
        BittenPictures.FromTheRight(SteakRaw, SteakBurnt, FishRaw, FishBurnt, SausageRaw, SausageBurnt, EggRaw, EggBurnt);
    private static readonly Picture[] _bittenDrumsticks = BittenPictures.FromTheLeft(ChickenRaw, ChickenBurnt);

    private static ToyKind Meat(Picture raw, Picture done, Picture burnt) =>
        new(raw, Stuff.Food) { SetUp = toy => toy.BecomesFood().Cooks(done, burnt).TakesSauces(done) };
}
