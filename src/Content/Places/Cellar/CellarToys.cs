using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Rides;
using Content.Toys;

namespace Content;

/// <summary>The people in the cellar, and what is stored on its floor.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. Toys on furniture only have an x, which counts from
/// the middle of that.
/// </remarks>
internal static class CellarToys
{
    public static void AddCellarToys(this Stage room)
    {
        room.Person(CellarPeople.Barnaby, 2046, 650);
        room.Person(CellarPeople.Fifi, 2660, 726);
        room.Person(CellarPeople.Gustav, 3040, 716).Holds(Icons.LightBulb, Stuff.Glass, height: 46);
        room.Person(CellarPeople.Caspar, 4300, 728).Holds(Torches.Torch);

        AddSportsThings(room, 318, 738);
        AddTools(room, 2890, 736);

        // A toy mouse that chases a ball of wool.
        room.Toy(Playthings.Yarn, 3700, 738);
        room.Toy(CuddlyToys.Mouse, 3764, 742);
    }

    private static void AddSportsThings(Stage room, float x, float y)
    {
        room.Toy(Sledges.Sledge, x, y - 12);
        room.Toy(Balls.SoccerBall, x + 172, y + 2);
        room.Clothing(Clothes.RollerSkates, x - 176, y + 4);
    }

    private static void AddTools(Stage room, float x, float y)
    {
        room.Toy(Bags.Toolbox, x, y - 8).Inside.Toy(LeakingPipes.Wrench);
        room.Toy(HouseholdThings.NutAndBolt, x - 58, y + 4);
        room.Toy(HouseholdThings.Magnet, x + 62, y + 6);
    }
}
