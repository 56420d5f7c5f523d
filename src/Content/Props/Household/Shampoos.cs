using Content.Beauty;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A bottle of shampoo that foams on a head.</summary>
public static class Shampoos
{
    public static void AddShampoo(this ToyHolder holder, float x, Color label) =>
        holder.Toy("Shampoo", Stuff.Plastic, x, 0, bottle =>
        {
            bottle.Put(ShampooBottle).Scaled(0.8f);
            bottle.Put(ShampooLabel).Scaled(0.8f).Tinted(label);
        }).WashesHair(Baths.Foam).Says(Sounds.Water.Squirt).Tapped.Puffs(Baths.Foam, 10, -60);
}
