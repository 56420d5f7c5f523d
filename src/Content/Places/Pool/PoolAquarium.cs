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
        room.AddShellSeat(LEFT + 2340, 610).AddPerson(AquariumPeople.Ottilie);
        AddSouvenirs(room);

        room.AddPerson(AquariumPeople.Thabo, LEFT + 1356, 716).Holds(Foods.Pretzel, Side.Right);
        room.AddPerson(AquariumPeople.Fumi, LEFT + 1742, 724);
        room.AddFishFood(LEFT + 1110, 726);
        AddToys(room);
    }

    /// <summary>Adds two pictures on the wall. At a touch, the whale squirts water and the octopus hiccups.</summary>
    private static void AddPictures(Stage room)
    {
        Piece whale = room.AddOrnament(PortholeWhale, LEFT + 1840, 250);
        whale.Pressed().Swings().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, -20).Puffs(Puff.Drops, 20, -40);
        Piece octopus = room.AddOrnament(PortholeOctopus, LEFT + 2060, 210);
        octopus.Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Puffs(Puff.Bubbles);
    }

    private static void AddSeaAnimals(Holder tub)
    {
        tub.AddToy(SeaFinds.CoralStarfish, -110);
        tub.AddToy(SeaFinds.PinkShell, -20);
        tub.AddToy(CuddlyToys.SeaTurtle, 90);
    }

    /// <summary>Adds a stand with cuddly animals and fish food on its table, and shells on the shelf above.</summary>
    private static void AddSouvenirs(Stage room)
    {
        (Surface table, Surface shelf) = room.AddSouvenirStand(LEFT + 2690, 620, shelfY: 330);
        table.AddToy(CuddlyToys.Octopus, -110, height: 56);
        table.AddToy(CuddlyToys.Dolphin, -45);
        table.AddFishFood(22);
        table.AddToy(CuddlyToys.Penguin, 100);
        shelf.AddToy(SeaFinds.VioletStarfish, -90);
        shelf.AddToy(SeaFinds.OrangeShell, -20);
        shelf.AddToy(Seahorse, Stuff.Plush, 50).BehavesLikeAnimal();
        shelf.AddToy(SeaFinds.BlueShell, 104);
    }

    private static void AddToys(Stage room)
    {
        // The bags and the lunch of a school trip, before the tanks.
        room.AddToy(Bags.Backpack, LEFT + 700, 722);
        room.AddToy(HouseholdThings.Camera, LEFT + 640, 738);
        room.AddToy(Reading.OpenBook, LEFT + 768, 740);
        room.AddToy(CuddlyToys.Otter, LEFT + 822, 734);
        room.AddToy(Foods.FrenchFries, LEFT + 930, 724);
        room.AddToy(Foods.Sandwich, LEFT + 884, 742);
        room.AddToy(Foods.Pretzel, LEFT + 962, 744);

        // Cuddly animals around the touch tub and the souvenirs.
        room.AddToy(CuddlyToys.Seal, LEFT + 2090, 728);
        room.AddToy(CuddlyToys.Squid, LEFT + 2154, 738);
        room.AddToy(CuddlyToys.Lobster, LEFT + 2034, 742);
        room.AddToy(Foods.SoftIceCream, LEFT + 1826, 740);
        room.AddToy(Icons.Whale, Stuff.Plush, LEFT + 2840, 734, height: 66).SoundsWhenTapped(Sounds.Toy.Squeak).BehavesLikeAnimal();
        room.AddToy(SeaFinds.YellowStarfish, LEFT + 2780, 742);
    }
}
