using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Pirates;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>
/// The winter sports on the mountain: snowballs, an ice rink, a sledge hill and skis, with the people who do them and the things that lie
/// in the snow.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class MountainSports
{
    public static void AddWinterSports(this Stage room)
    {
        room.AddThingsInSnow();
        room.AddSnowman(1372, 592);
        room.AddSnowballs(640, 744);
        room.FurnishRink(1340, 706);

        room.AddSledgeHill(3180, 600).Person(MountainPeople.Sledger);
        room.Toy(Sledges.Sledge, 3000, 736);
        room.AddSnowTube(2236, 726).Person(MountainPeople.Baby);
        room.AddSnowboard(3210, 738);
        room.Person(MountainPeople.Boarder, 3218, 690).Holds(HouseholdThings.Camera);
        room.AddSkiRack(3554, 664);
        Person skier = room.Person(MountainPeople.Skier, 3384, 706);
        skier.Holds(Toy.Loose(SkiStick, Stuff.LightMetal).FallsOver().Says(Sounds.Handle.Throw));
        room.Toy(SlalomRed, Stuff.Plastic, 3116, 654).Says(Sounds.Tap.Spring).Tapped.Swings();
        room.Toy(SlalomBlue, Stuff.Plastic, 2880, 724).Says(Sounds.Tap.Spring).Tapped.Swings();
        room.AddHutBench(3678, 690).Person(MountainPeople.Woodsman);
    }

    /// <summary>Adds an ice rink with two skaters. The x of the toys counts from its middle.</summary>
    private static void FurnishRink(this Stage room, float x, float y)
    {
        (Holder left, Holder right, Surface ice) = room.AddIceRink(x, y);
        left.Person(MountainPeople.Skater);
        right.Person(MountainPeople.Twirler);
        ice.Toy(Penguins.Penguin, -10);
        ice.Toy(Penguins.Slider, -210);
        ice.Toy(Puck, Stuff.Plastic, 112).Scores().Says(Sounds.AirHockey.Hits);
        ice.Toy(HockeyStick, Stuff.Wood, 50, height: 92).Says(Sounds.Mountain.Splat);
    }

    private static void AddSkiRack(this Stage room, float x, float y)
    {
        Piece rack = room.Stand("Ski rack", x, y, shadow: 100).Layers(SkiRackBack);
        rack.Hook(-34, -122).Take(Clothes.Skis.Right.Make());
        rack.Hook(34, -122).Take(Clothes.Skis.Left.Make());
        rack.Layers(SkiRackFront);
    }

    private static Holder AddHutBench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Hut bench", x, y, shadow: 90).Layers(HutBenchBack, HutBenchFront).Answers(Sounds.Tap.Wood);
        return bench.Chair(0, -78);
    }

    private static void AddThingsInSnow(this Stage room)
    {
        AddSnowmansThings(room, 770, 742);
        room.Clothing(Clothes.IceSkates, 1046, 732);
        room.Clothing(Clothes.Goggles, 3346, 746);
        AddHikersThings(room, 3780, 738);
        AddBearsWithHoney(room, 4200, 736);
    }

    /// <summary>Adds a hat and a carrot beside the snowballs, for whoever builds a snowman of them.</summary>
    private static void AddSnowmansThings(Stage room, float x, float y)
    {
        room.Clothing(Clothes.WoollyHat, x, y - 16);
        room.Toy(Foods.Carrot, x + 74, y);
    }

    private static void AddHikersThings(Stage room, float x, float y)
    {
        room.Toy(Bags.Backpack, x, y - 10);
        room.Toy(Treasures.Compass, x - 48, y + 6);
    }

    private static void AddBearsWithHoney(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.PolarBear, x - 46, y - 16);
        room.Toy(CuddlyToys.TeddyBear, x + 54, y - 8);
        room.Toy(Foods.HoneyPot, x + 8, y + 8);
    }
}
