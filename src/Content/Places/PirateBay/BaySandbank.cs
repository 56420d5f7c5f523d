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
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class BaySandbank
{
    // Nothing reads this field. Its constructor makes the pictures of a sandwich with bites out of it, which people need to eat one.
    private static readonly Bitten _bitten = new(Sandwich);

    /// <param name="water">The sea between the ship and the sandbank, on which toys float.</param>
    public static void AddFloatingToys(this Surface water)
    {
        water.Toy(SeaFinds.BottleLetter, 640, height: 80).Shadowless();
        water.Toy(Playthings.ToySailboat, 950).Shadowless();
        water.Toy(Playthings.Duck, 1030).Shadowless();
        water.Toy(Balls.BeachBall, 2110).Shadowless();
        water.Toy(SwimRings.Buoy, 1826).Shadowless();
        water.Toy(CuddlyToys.SeaTurtle, 1906).Shadowless();
    }

    public static void AddSandbank(this Stage room)
    {
        room.Thing("Sandbank", 2664, 706).AtDepth(PirateBay.WATERLINE_Y + 2).Put(Islet).Scaled(1.5f);
        Piece palm = room.Stand("Palm", 2700, 668, shadow: 30);
        Piece monkey = palm.Thing("Monkey", -24, -330);
        monkey.Put(Icons.Monkey).High(84);
        palm.GrowsPalm(PalmSmall, PalmSmallSnow, leaves: (-30, -340), coconuts: (-47, -280)).Peeks(monkey, -90, -30);

        room.SunLounger(2800, 716).Person(BayCrew.Castaway).Holds(Beverages.CoconutDrink);
        room.Toy(Foods.Coconut, 2728, 748);
        room.Toy(SeaFinds.CoralStarfish, 2866, 748, height: 46);
        room.Food(Sandwich, 2424, 744); // both sandwiches lie before the crocodile
        room.Food(Sandwich, 2480, 744);
        AddCastawaysChest(room, 2574, 718);
    }

    private static void AddCastawaysChest(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.Toy(Belongings.Umbrella, -52);
        chest.Toy(Treasures.Scroll, -8, height: 76);
        chest.Clothing(PirateHats.Red, 26);
        room.Coin(x + 26, y + 34);
        room.Toy(CuddlyToys.Crab, x + 62, y + 34);
    }
}
