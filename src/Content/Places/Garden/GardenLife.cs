using Content.Animals;
using Content.Cooking;
using Content.Plants;

namespace Content;

/// <summary>
/// The insects, the birds and the dog of the garden, and the tree and the bush at its right end, where most insects live.
/// </summary>
internal static class GardenLife
{
    public static void AddGardenLife(this Stage room)
    {
        room.AddFruitTree(4930, 594);
        room.AddFlowerBush(5060, 612);

        // Each insect flies to these points in turn, most of which are in the tree and the bush.
        room.AddInsects(4980, 722, jar: (5130, 738), (4800, 370), (5090, 400), (4690, 350), (5000, 290), (4610, 300));

        room.AddBlueButterfly((5010, 500), (5090, 430), (5130, 520), (5040, 560));

        room.AddBeeHive(3990, 600);
        room.AddToy(Foods.HoneyPot, 4052, 676);
        room.AddYellowButterfly((1210, 560), (1300, 470), (1390, 575), (1290, 620));
        room.AddPinkButterfly((1810, 575), (1900, 490), (1990, 580), (1900, 640));
        room.AddGardenBirds();
        room.AddDogCorner((2460, 742), (2530, 716), (2600, 742));
    }

    /// <summary>
    /// Adds the birds and what they sit on. Their perches are so far apart that a child sees them fly from one to the next.
    /// </summary>
    private static void AddGardenBirds(this Stage room)
    {
        // The roof and the washing line are there already. These are only the points on them where a bird sits.
        Piece shedRoof = room.AddGroup("Shed's roof", 2069, 196).DrawnAsIfAtY(594).Perch(0, 0);
        Piece line = room.AddGroup("Washing line's end", 2944, 317).DrawnAsIfAtY(594).Perch(0, 0);
        Piece bath = room.AddBirdBath(2380, 700);
        Piece table = room.AddBirdTable(2540, 600);
        room.AddBirds(bath, table, shedRoof, line);
    }
}
