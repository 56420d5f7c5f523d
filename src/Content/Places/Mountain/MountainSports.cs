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
/// Positions are pixels from the upper left corner of the mountain; those of parts count from the foot of their furniture.
/// </remarks>
internal static class MountainSports
{
    public static void AddWinterSports(this Stage room)
    {
        room.AddThingsInSnow();
        room.AddSnowman(1372, 592);
        room.AddSnowballs(640, 744);
        room.FurnishRink(1340, 706);

        // The sledge hill, and people with a tube, a snowboard and skis.
        room.AddSledgeHill(3180, 600).AddPerson(MountainPeople.Sledger);
        room.AddToy(Sledges.Sledge, 3000, 736);
        room.AddSnowTube(2236, 726).AddPerson(MountainPeople.Baby);
        room.AddSnowboard(3210, 738);
        room.AddPerson(MountainPeople.Boarder, 3218, 690).Holds(HouseholdThings.Camera);
        room.AddSkiRack(3554, 664);
        Person skier = room.AddPerson(MountainPeople.Skier, 3384, 706);
        skier.Holds(Toy.FromPicture(SkiStick, Stuff.LightMetal).FallsOver().SoundsWhenTapped(Sounds.Handling.Throw));
        room.AddSlalomPole(SlalomRed, 3116, 654);
        room.AddSlalomPole(SlalomBlue, 2880, 724);
        room.AddHutBench(3678, 690).AddPerson(MountainPeople.Woodsman);
    }

    private static void AddSlalomPole(this Stage room, Picture look, float x, float y) =>
        room.AddToy(look, Stuff.Plastic, x, y).SoundsWhenTapped(Sounds.Tap.Spring).Tapped.Swings();

    /// <summary>Adds an ice rink with two skaters, and toys on the ice, whose x counts from the middle of the rink.</summary>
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
        room.AddSnowmansThings(770, 742);
        room.AddClothing(Clothes.IceSkates, 1046, 732);
        room.AddClothing(Clothes.Goggles, 3346, 746);
        room.AddHikersThings(3780, 738);
        room.AddBearsWithHoney(4200, 736);
    }

    /// <summary>Adds a hat and a carrot beside the snowballs, for whoever builds a snowman of them.</summary>
    private static void AddSnowmansThings(this Stage room, float x, float y)
    {
        room.AddClothing(Clothes.WoollyHat, x, y - 16);
        room.AddToy(Foods.Carrot, x + 74, y);
    }

    private static void AddHikersThings(this Stage room, float x, float y)
    {
        room.AddToy(Bags.Backpack, x, y - 10);
        room.AddToy(Treasures.Compass, x - 48, y + 6);
    }

    private static void AddBearsWithHoney(this Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.PolarBear, x - 46, y - 16);
        room.AddToy(CuddlyToys.TeddyBear, x + 54, y - 8);
        room.AddToy(Foods.HoneyPot, x + 8, y + 8);
    }
}
