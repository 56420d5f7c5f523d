using Content.Animals;
using Content.Toys;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The hens, and the rooster who wakes everybody.</summary>
internal static class FarmHens
{
    public static void AddHens(this Stage room, float x, float y)
    {
        (Surface inside, Surface roof) = room.AddHenHouse(x, y);
        inside.Take(Hens.NewHen(), -62);
        inside.Take(Hens.NewHen(isBrown: true), 58);
        Toy rooster = roof.Toy(CuddlyToys.Rooster, -20);
        rooster.Root.AtNight().TurnedOff.Sounds(Sounds.Farm.Rooster).Hops(rooster.Look);

        room.Take(Hens.NewHen(isBrown: true), x - 150, y + 100);
        Carrier nest = Nests.New().On(room, x - 10, y + 124);
        foreach (float eggX in (float[])[-24, 0, 24]) nest.Inside.Take(Cooking.Eggs.NewEgg(eggX == 0 ? EggBrown : EggWhite), eggX);
        room.Take(Hens.NewChick(), x + 90, y + 110);
        room.Take(Hens.NewChick(isPeeping: true), x + 134, y + 126);
    }
}
