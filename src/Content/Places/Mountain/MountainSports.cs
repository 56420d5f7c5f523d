using Content.Animals;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The hill for sledges, the rink, and all that slides.</summary>
internal static class MountainSports
{
    private const float RINK = 1340, HILL = 3180;

    public static void AddWinterSports(this Stage room)
    {
        room.AddWhatLiesInTheSnow();
        room.AddSnowman(1372, 592);
        room.AddSnowballs(640, 744);
        room.FurnishRink(RINK, 706);

        room.AddSledgeHill(HILL, 600).Person(MountainPeople.Sledger);
        room.AddSledge(3000, 736);
        room.AddSnowTube(2236, 726).Person(MountainPeople.Baby);
        room.AddSnowboard(3210, 738);
        room.Person(MountainPeople.Boarder, 3266, 690);
        room.AddSkiRack(3556, 664);
        room.Person(MountainPeople.Skier, 3396, 706).Holds(Toy.Loose(SkiStick, Stuff.LightMetal).Says(Sounds.Handle.Throw));
        room.Toy(SlalomRed, Stuff.Plastic, 3190, 650).Says(Sounds.Tap.Spring).Tapped.Swings();
        room.Toy(SlalomBlue, Stuff.Plastic, 2880, 724).Says(Sounds.Tap.Spring).Tapped.Swings();
        room.AddHutBench(3690, 690).Person(MountainPeople.Woodsman);
    }

    private static void FurnishRink(this Stage room, float x, float y)
    {
        (Holder left, Holder right, Surface ice) = room.AddIceRink(x, y);
        left.Person(MountainPeople.Skater);
        right.Person(MountainPeople.Twirler);
        ice.Take(Penguins.NewPenguin(), -10);
        ice.Take(Penguins.NewSlider(), -210);
        ice.Toy(Icons.IceHockey, Stuff.Wood, 70, high: 54).Says(Sounds.Mountain.Splat);
    }

    private static void AddSkiRack(this Stage room, float x, float y)
    {
        Piece rack = room.Stand("Ski rack", x, y, shadow: 100).Layers(SkiRackBack);
        Holder stand = rack.Container(0, -12, width: 170, reach: 170);
        foreach (float skiX in (float[])[-50, -18, 16])
            stand.Toy(Ski, Stuff.Wood, skiX).Turned(-90).Says(Sounds.Handle.Throw);
        rack.Layers(SkiRackFront);
    }

    private static Holder AddHutBench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Hut bench", x, y, shadow: 90).Layers(HutBenchBack).Answers(Sounds.Tap.Wood);
        Holder seat = bench.Seat(0, -78);
        bench.Layers(HutBenchFront);
        return seat;
    }

    private static void AddWhatLiesInTheSnow(this Stage room)
    {
        room.Food(Icons.Carrot, 730, 740, high: 44);
        room.Toy(Icons.Goggles, Stuff.Plastic, 800, 736, high: 38);
        room.Toy(Icons.Camera, Stuff.Plastic, 880, 738, high: 46).Says(Sounds.House.Camera);
        room.Toy(Icons.IceSkate, Stuff.Metal, 960, 742, high: 54).Says(Sounds.Handle.Throw).Tapped.Spins();
        room.Toy(Icons.Thermometer, Stuff.Glass, 1030, 738, high: 50).Says(Sounds.Body.Sneeze);
        room.Toy(Icons.CurlingStone, Stuff.Stone, 1690, 742, high: 42).Mirrored().Rolls();
        room.Toy(Icons.Bell, Stuff.Metal, 1760, 738, high: 50).Says(Sounds.Bell.Hand).Tapped.Swings();
        room.Toy(Icons.Seal, Stuff.Plush, 3370, 744, high: 62).Says(Sounds.Animal.Dog).Tapped.Hops();
        room.Toy(Icons.Telescope, Stuff.Metal, 3510, 744, high: 60);
        room.Toy(Icons.PolarBear, Stuff.Plush, 2400, 740, high: 80).Says(Sounds.Mountain.Yeti).Tapped.Hops();
        room.Food(Icons.Pretzel, 2480, 738, high: 42);
        room.Toy(Icons.Deer, Stuff.Plush, 2740, 742, high: 92).Tapped.Hops();
        room.Food(Icons.Tangerine, 3120, 744, high: 36);
        room.Toy(Icons.Backpack, Stuff.Cloth, 3790, 736, high: 66).Hangs().Says(Sounds.Handle.Zip);
        room.Toy(Icons.TeddyBear, Stuff.Plush, 3870, 742, high: 72).Doll();
        room.Toy(Icons.Compass, Stuff.Metal, 4060, 738, high: 42).Tapped.Spins();
        room.Food(Icons.HoneyPot, 4140, 740, high: 46);
        room.Clothing(Clothes.WoollyHat, 4220, 742);
    }
}
