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
internal static class MountainSports
{
    public static void AddWinterSports(this Stage room)
    {
        room.AddThingsInSnow();
        room.AddSnowman(1372, 592);
        room.AddSnowballs(640, 744);
        room.FurnishRink(1340, 706);

        room.AddSledgeHill(3180, 600).AddPerson(MountainPeople.Sledger);
        room.AddToy(Sledges.Sledge, 3000, 736);
        room.AddSnowTube(2236, 726).AddPerson(MountainPeople.Baby);
        room.AddSnowboard(3210, 738);
        room.AddPerson(MountainPeople.Boarder, 3218, 690).Holds(HouseholdThings.Camera);
        room.AddSkiRack(3554, 664);
        Person skier = room.AddPerson(MountainPeople.Skier, 3384, 706);
        skier.Holds(Toy.FromPicture(SkiStick, Stuff.LightMetal).FallsOver().SoundsWhenTapped(Sounds.Handling.Throw));
        room.AddToy(SlalomRed, Stuff.Plastic, 3116, 654).SoundsWhenTapped(Sounds.Tap.Spring).Tapped.Swings();
        room.AddToy(SlalomBlue, Stuff.Plastic, 2880, 724).SoundsWhenTapped(Sounds.Tap.Spring).Tapped.Swings();
        room.AddHutBench(3678, 690).AddPerson(MountainPeople.Woodsman);
    }

    /// <summary>Adds an ice rink with two skaters. The x of the toys counts from its middle.</summary>
    private static void FurnishRink(this Stage room, float x, float y)
    {
        (Holder left, Holder right, Surface ice) = room.AddIceRink(x, y);
        left.AddPerson(MountainPeople.Skater);
        right.AddPerson(MountainPeople.Twirler);
        ice.AddToy(Penguins.Penguin, -10);
        ice.AddToy(Penguins.Slider, -210);
        ice.AddToy(Puck, Stuff.Plastic, 112).Scores().SoundsWhenTapped(Sounds.AirHockey.Hits);
        ice.AddToy(HockeyStick, Stuff.Wood, 50, height: 92).SoundsWhenTapped(Sounds.Mountain.SnowSplat);
    }

    private static void AddSkiRack(this Stage room, float x, float y)
    {
        Piece rack = room.AddFurniture("Ski rack", x, y, shadowRadius: 100).Layers(SkiRackBack);
        rack.AddHook(-34, -122).AddToy(Clothes.Skis.Right.Make());
        rack.AddHook(34, -122).AddToy(Clothes.Skis.Left.Make());
        rack.Layers(SkiRackFront);
    }

    private static Holder AddHutBench(this Stage room, float x, float y)
    {
        Piece bench = room.AddFurniture("Hut bench", x, y, shadowRadius: 90).Layers(HutBenchBack, HutBenchFront)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        return bench.AddChair(0, -78);
    }

    private static void AddThingsInSnow(this Stage room)
    {
        AddSnowmansThings(room, 770, 742);
        room.AddClothing(Clothes.IceSkates, 1046, 732);
        room.AddClothing(Clothes.Goggles, 3346, 746);
        AddHikersThings(room, 3780, 738);
        AddBearsWithHoney(room, 4200, 736);
    }

    /// <summary>Adds a hat and a carrot beside the snowballs, for whoever builds a snowman of them.</summary>
    private static void AddSnowmansThings(Stage room, float x, float y)
    {
        room.AddClothing(Clothes.WoollyHat, x, y - 16);
        room.AddToy(Foods.Carrot, x + 74, y);
    }

    private static void AddHikersThings(Stage room, float x, float y)
    {
        room.AddToy(Bags.Backpack, x, y - 10);
        room.AddToy(Treasures.Compass, x - 48, y + 6);
    }

    private static void AddBearsWithHoney(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.PolarBear, x - 46, y - 16);
        room.AddToy(CuddlyToys.TeddyBear, x + 54, y - 8);
        room.AddToy(Foods.HoneyPot, x + 8, y + 8);
    }
}
