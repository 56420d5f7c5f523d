using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Toys;

namespace Content;

/// <summary>The hens, and the rooster who wakes everybody.</summary>
internal static class FarmHens
{
    public static void AddHens(this Stage room, float x, float y)
    {
        (Surface inside, Surface roof) = room.AddHenHouse(x, y);
        inside.AddToy(Hens.White, -62);
        inside.AddToy(Hens.Brown, 58);
        Toy rooster = roof.AddToy(CuddlyToys.Rooster, -20);

        // The rooster crows at daybreak.
        Switch night = rooster.Root.AtNight();
        night.TurnedOff.Sounds(Sounds.Farm.Rooster).Hops(rooster.Look);

        room.AddToy(Hens.Brown, x - 150, y + 100);
        Holder nest = room.AddToy(Baskets.Nest, x - 10, y + 124).Inside;
        nest.AddToy(Eggs.White, -24);
        nest.AddToy(Eggs.Brown, 0);
        nest.AddToy(Eggs.White, 24);
        room.AddToy(Hens.Chick, x + 90, y + 110);
        room.AddToy(Hens.PeepingChick, x + 134, y + 126);
    }
}
