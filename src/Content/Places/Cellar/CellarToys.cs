using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Rides;
using Content.Toys;

namespace Content;

/// <summary>The people in the cellar, and what is stored on its floor.</summary>
internal static class CellarToys
{
    public static void AddCellarToys(this Stage room)
    {
        room.AddPerson(CellarPeople.Barnaby, 2046, 650);
        room.AddPerson(CellarPeople.Fifi, 2660, 726);
        room.AddPerson(CellarPeople.Gustav, 3040, 716).Holds(Icons.LightBulb, Stuff.Glass, height: 46);
        room.AddPerson(CellarPeople.Caspar, 4300, 728).Holds(Torches.Torch);

        AddSportsThings(room, 318, 738);
        AddTools(room, 2890, 736);

        // A toy mouse that chases a ball of wool.
        room.AddToy(Playthings.Yarn, 3700, 738);
        room.AddToy(CuddlyToys.Mouse, 3764, 742);
    }

    private static void AddSportsThings(Stage room, float x, float y)
    {
        room.AddToy(Sledges.Sledge, x, y - 12);
        room.AddToy(Balls.SoccerBall, x + 172, y + 2);
        room.AddClothing(Clothes.RollerSkates, x - 176, y + 4);
    }

    private static void AddTools(Stage room, float x, float y)
    {
        room.AddToy(Bags.Toolbox, x, y - 8).Inside.AddToy(LeakingPipes.Wrench);
        room.AddToy(HouseholdThings.NutAndBolt, x - 58, y + 4);
        room.AddToy(HouseholdThings.Magnet, x + 62, y + 6);
    }
}
