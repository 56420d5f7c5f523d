using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Pirates;
using Content.Plants;
using Content.Toys;
using Content.Water;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>
/// The sandbank at the right end of the pirate bay, with a palm, a castaway and her chest, and the toys that float on the water beside it.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the bay.</remarks>
internal static class BaySandbank
{
    /// <param name="water">The sea between the ship and the sandbank. The x of what floats there counts from its left end.</param>
    public static void AddFloatingToys(this Surface water)
    {
        water.AddToy(SeaFinds.BottleLetter, 640, height: 80).Shadowless();
        water.AddToy(Playthings.ToySailboat, 950).Shadowless();
        water.AddToy(Playthings.Duck, 1030).Shadowless();
        water.AddToy(Balls.BeachBall, 2110).Shadowless();
        water.AddToy(SwimRings.Buoy, 1826).Shadowless();
        water.AddToy(CuddlyToys.SeaTurtle, 1906).Shadowless();
    }

    public static void AddSandbank(this Stage room)
    {
        Piece sandbank = room.AddGroup("Sandbank", 2664, 706).DrawnAsIfAtY(PirateBay.WATERLINE_Y + 2); // just in front of the waves
        sandbank.Put(Islet).Scaled(1.5f);
        Piece palm = room.AddFurniture("Palm", 2700, 668, shadowRadius: 30);
        Piece monkey = palm.AddGroup("Monkey", -24, -330);
        monkey.Put(Icons.Monkey).ScaledToHeight(84);
        palm.GrowsPalm(PalmSmall, PalmSmallSnow, leaves: (-30, -340), coconuts: (-47, -280)).Peeks(monkey, x: -90, y: -30);

        room.AddSunLounger(2800, 716).AddPerson(BayCrew.Castaway).Holds(Beverages.CoconutDrink);
        room.AddToy(Foods.Coconut, 2728, 748);
        room.AddToy(SeaFinds.CoralStarfish, 2866, 748, height: 46);
        room.AddFood(Sandwich, 2424, 744); // both sandwiches lie before the crocodile
        room.AddFood(Sandwich, 2480, 744);
        AddCastawaysChest(room, 2574, 718);
    }

    private static void AddCastawaysChest(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.AddToy(Belongings.Umbrella, -52);
        chest.AddToy(Treasures.Scroll, -8, height: 76);
        chest.AddClothing(PirateHats.Red, 26);
        room.AddCoin(x + 26, y + 34);
        room.AddToy(CuddlyToys.Crab, x + 62, y + 34);
    }
}
