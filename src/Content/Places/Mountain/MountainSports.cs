using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Pirates;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The hill for sledges, the rink, and all that slides.</summary>
internal static class MountainSports
{
    private const float RINK = 1340;
    private const float HILL = 3180;

    public static void AddWinterSports(this Stage room)
    {
        room.AddWhatLiesInTheSnow();
        room.AddSnowman(1372, 592);
        room.AddSnowballs(640, 744);
        room.FurnishRink(RINK, 706);

        room.AddSledgeHill(HILL, 600).Person(MountainPeople.Sledger);
        room.Toy(Sledges.Sledge, 3000, 736);
        room.AddSnowTube(2236, 726).Person(MountainPeople.Baby);
        room.AddSnowboard(3210, 738);
        room.Person(MountainPeople.Boarder, 3218, 690).Holds(HouseholdThings.Camera);
        room.AddSkiRack(3554, 664);
        room.Person(MountainPeople.Skier, 3384, 706).Holds(Toy.Loose(SkiStick, Stuff.LightMetal).FallsOver().Says(Sounds.Handle.Throw));
        room.Toy(SlalomRed, Stuff.Plastic, 3116, 654).Says(Sounds.Tap.Spring).Tapped.Swings();
        room.Toy(SlalomBlue, Stuff.Plastic, 2880, 724).Says(Sounds.Tap.Spring).Tapped.Swings();
        room.AddHutBench(3678, 690).Person(MountainPeople.Woodsman);
    }

    private static void FurnishRink(this Stage room, float x, float y)
    {
        (Holder left, Holder right, Surface ice) = room.AddIceRink(x, y);
        left.Person(MountainPeople.Skater);
        right.Person(MountainPeople.Twirler);
        ice.Toy(Penguins.Penguin, -10);
        ice.Toy(Penguins.Slider, -210);
        ice.Toy(Puck, Stuff.Plastic, 112).Scores().Says(Sounds.AirHockey.Hits);
        ice.Toy(HockeyStick, Stuff.Wood, 50, high: 92).Says(Sounds.Mountain.Splat);
    }

    private static void AddSkiRack(this Stage room, float x, float y)
    {
        Piece rack = room.Stand("Ski rack", x, y, shadow: 100).Layers(SkiRackBack);
        foreach ((Wearable ski, float place) in Clothes.Skis.Pieces.Zip(new float[] { -34, 34 })) rack.Hook(place, -122).Take(ski.Make());
        rack.Layers(SkiRackFront);
    }

    private static Holder AddHutBench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Hut bench", x, y, shadow: 90).Layers(HutBenchBack, HutBenchFront).Answers(Sounds.Tap.Wood);
        return bench.Chair(0, -78);
    }

    private static void AddWhatLiesInTheSnow(this Stage room)
    {
        AddSnowmansThings(room, 770, 742);
        room.Clothing(Clothes.IceSkates, 1046, 732);
        room.Clothing(Clothes.Goggles, 3346, 746);
        AddHikersThings(room, 3780, 738);
        AddBearsWithHoney(room, 4200, 736);
    }

    /// <summary>For the snowman who is still a heap of snowballs.</summary>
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

    /// <summary>They have found a pot of it.</summary>
    private static void AddBearsWithHoney(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.PolarBear, x - 46, y - 16);
        room.Toy(CuddlyToys.TeddyBear, x + 54, y - 8);
        room.Toy(Foods.HoneyPot, x + 8, y + 8);
    }
}
