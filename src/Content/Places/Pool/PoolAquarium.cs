using Content.Art;
using Content.Cooking;
using Content.Household;
using Content.Shops;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>The aquarium: fish and jellyfish behind glass, a tub of animals to touch, and a stand with souvenirs.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place. The x of toys on a stand or in a tub counts from its middle.
/// </remarks>
internal static class PoolAquarium
{
    private const float LEFT = Pool.AQUARIUM_X; // where the wall of the aquarium begins

    public static void AddAquarium(this Stage room)
    {
        AddPictures(room);
        room.AddPhotoBoard(LEFT + 416, 600);
        room.AddFishTank(LEFT + 960, 602);
        room.AddJellyTank(LEFT + 1562, 602);
        Holder tub = room.AddTouchTub(LEFT + 1966, 612);
        AddSeaAnimals(tub);
        room.ShellSeat(LEFT + 2340, 610).Person(AquariumPeople.Ottilie);
        AddSouvenirs(room);

        room.Person(AquariumPeople.Thabo, LEFT + 1356, 716).Holds(Foods.Pretzel, Side.Right);
        room.Person(AquariumPeople.Fumi, LEFT + 1742, 724);
        room.AddFishFood(LEFT + 1110, 726);
        AddToys(room);
    }

    /// <summary>Adds two pictures on the wall. At a touch, the whale squirts water and the octopus hiccups.</summary>
    private static void AddPictures(Stage room)
    {
        Piece whale = room.Ornament(PortholeWhale, LEFT + 1840, 250);
        whale.Pressed().Swings().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, -20).Puffs(Puff.Drops, 20, -40);
        Piece octopus = room.Ornament(PortholeOctopus, LEFT + 2060, 210);
        octopus.Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Puffs(Puff.Bubbles);
    }

    private static void AddSeaAnimals(Holder tub)
    {
        tub.Toy(SeaFinds.CoralStarfish, -110);
        tub.Toy(SeaFinds.PinkShell, -20);
        tub.Toy(CuddlyToys.SeaTurtle, 90);
    }

    private static void AddSouvenirs(Stage room)
    {
        (Surface table, Surface shelf) = room.AddSouvenirStand(LEFT + 2690, 620, shelfY: 330);
        table.Toy(CuddlyToys.Octopus, -110, height: 56);
        table.Toy(CuddlyToys.Dolphin, -45);
        table.AddFishFood(22);
        table.Toy(CuddlyToys.Penguin, 100);
        shelf.Toy(SeaFinds.VioletStarfish, -90);
        shelf.Toy(SeaFinds.OrangeShell, -20);
        shelf.Toy(Seahorse, Stuff.Plush, 50).Alive();
        shelf.Toy(SeaFinds.BlueShell, 104);
    }

    private static void AddToys(Stage room)
    {
        // The bags and the lunch of a school trip, before the tanks.
        room.Toy(Bags.Backpack, LEFT + 700, 722);
        room.Toy(HouseholdThings.Camera, LEFT + 640, 738);
        room.Toy(Reading.OpenBook, LEFT + 768, 740);
        room.Toy(CuddlyToys.Otter, LEFT + 822, 734);
        room.Toy(Foods.FrenchFries, LEFT + 930, 724);
        room.Toy(Foods.Sandwich, LEFT + 884, 742);
        room.Toy(Foods.Pretzel, LEFT + 962, 744);

        // Cuddly animals around the touch tub and the souvenirs.
        room.Toy(CuddlyToys.Seal, LEFT + 2090, 728);
        room.Toy(CuddlyToys.Squid, LEFT + 2154, 738);
        room.Toy(CuddlyToys.Lobster, LEFT + 2034, 742);
        room.Toy(Foods.SoftIceCream, LEFT + 1826, 740);
        room.Toy(Icons.Whale, Stuff.Plush, LEFT + 2840, 734, height: 66).Says(Sounds.Toy.Squeak).Alive();
        room.Toy(SeaFinds.YellowStarfish, LEFT + 2780, 742);
    }
}
