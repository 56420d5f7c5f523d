using Content.Animals;
using Content.Art;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Pirates;
using Content.Plants;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>
/// The garden on the roof of the town house: flowers, deck chairs, a telescope, a water tank, kites and a picnic with a pigeon.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the roof; those of parts count from the foot of their prop.</remarks>
internal static class RoofGarden
{
    private static readonly Picture[] _planterFlowers =
        [Pictures.Garden.PlantFlowerPink, Pictures.Garden.PlantLarge, Pictures.Garden.PlantFlowerBlue, Pictures.Garden.PlantFlowerYellow];

    public static void AddRoofGarden(this Stage room)
    {
        room.AddFlowersUnderPergola(575, 606);
        room.AddBulbString(932, 208, size: 0.62f); // from the pergola to the tank's roof
        room.AddDeckChair(830, 620, DeckChairCoralBack, DeckChairCoralFront)
            .AddPerson(RoofPeople.Neighbour).Holds(Beverages.TropicalDrink);
        room.AddTelescope(1070, 620);
        room.AddWaterTank(1250, 600);

        room.AddRoofBirds();
        room.AddDeckChair(4000, 620, DeckChairBlueBack, DeckChairBlueFront);
        room.AddPicnicWithPigeon(1700, 704);
        room.AddKites(3712, 712);
        room.AddRoofToys();
    }

    private static void AddRoofBirds(this Stage room)
    {
        // The two roofs are there already. These are only the points on them where a bird sits.
        Piece tankRoof = room.AddGroup("Water tank's roof", 1311, 163).DrawnAsIfAtY(610).Perch(0, 0);
        Piece stationRoof = room.AddGroup("Gondola station's roof", 3309, 97).DrawnAsIfAtY(610).Perch(0, 0);
        Piece table = room.AddBirdTable(3836, 602);
        Piece bath = room.AddBirdBath(2112, 612);
        room.AddBirds(table, bath, tankRoof, stationRoof);
    }

    /// <summary>Adds a pergola, and before it a planter with four flowers that grow when they are watered.</summary>
    private static void AddFlowersUnderPergola(this Stage room, float x, float y)
    {
        const float FIRST_PLANT_X = -78;
        const float PLANT_SPACING = 52;

        room.AddFurniture("Pergola", x, y - 10).Layers(Pergola).WobblesWhenTapped(Sounds.Tap.Wood).AddShelf(left: -60, right: 84, y: -432);
        Piece planter = room.AddFurniture("Planter", x, y, shadowRadius: 130).Layers(PlanterBack);
        Holder earth = planter.AddContainer(0, -44, width: 230);
        foreach ((int i, Picture picture) in _planterFlowers.Index())
        {
            Toy plant = earth.AddToy(picture, Stuff.Plant, FIRST_PLANT_X + PLANT_SPACING * i).Thirsty();
            plant.Tapped.Swings(degrees: 8).Puffs(Puff.Leaves, 0, -70);
        }
        planter.Layers(PlanterFront);
    }

    private static Holder AddDeckChair(this Stage room, float x, float y, Picture back, Picture front)
    {
        Piece chair = room.AddFurniture("Deck chair", x, y, shadowRadius: 92).Layers(back);
        chair.TouchArea(0, -60, width: 210, height: 110).WobblesWhenPressed(Sounds.Tap.Spring);
        Holder seat = chair.AddChair(0, -82);
        chair.Layers(front);
        return seat;
    }

    /// <summary>Adds a girl with a kite, and two more kites that lie beside her.</summary>
    private static void AddKites(this Stage room, float x, float y)
    {
        const float LYING = -78; // degrees from upright

        room.AddPerson(RoofPeople.KiteFlyer, x, y).Holds(NewKite(KiteDiamond), Side.Right);
        room.AddToy(NewKite(KiteFish), x + 130, y - 10).Leaning(LYING).Shadowless();
        room.AddToy(NewKite(KiteButterfly), x + 280, y + 30).Leaning(LYING).Shadowless();
    }

    private static Toy NewKite(Picture kite) => (Playthings.Kite with { Look = kite }).New(height: 130);

    private static void AddRoofToys(this Stage room)
    {
        room.AddSeedlings(500, 738);
        room.AddBookWithIceCream(930, 740);
        Holder nest = room.AddToy(Baskets.Nest, 2046, 732).Inside;
        nest.AddToy(Foods.Egg, -18);
        nest.AddToy(Foods.Egg, 18);
        room.AddToy(Playthings.Feather, 2116, 744);
        room.AddPilotsThings(3000, 738);
        room.AddSkiLuggage(3300, 738);
    }

    private static void AddSeedlings(this Stage room, float x, float y)
    {
        Holder crate = room.AddToy(Baskets.Crate, x, y - 8).Named("Flower crate").Inside;
        crate.AddToy(Flowers.Tulip, -24);
        crate.AddToy(Flowers.Sunflower, 24);
        room.AddToy(Flowers.PottedPlant, x + 78, y);
    }

    private static void AddBookWithIceCream(this Stage room, float x, float y)
    {
        room.AddToy(Foods.IceCream, x + 56, y - 12);
        room.AddToy(Reading.OpenBook, x, y);
    }

    /// <summary>Adds goggles, a compass and a palette beside the helicopter.</summary>
    private static void AddPilotsThings(this Stage room, float x, float y)
    {
        room.AddClothing(Clothes.Goggles, x + 92, y - 6);
        room.AddToy(ArtSupplies.Palette, x - 46, y - 12);
        room.AddToy(Treasures.Compass, x + 4, y + 4);
    }

    /// <summary>Adds what somebody takes along to the mountain, before the station.</summary>
    private static void AddSkiLuggage(this Stage room, float x, float y)
    {
        room.AddToy(Sledges.Sledge, x + 10, y - 26);
        room.AddClothing(Clothes.Skis, x - 20, y + 8);
        room.AddToy(Bags.Backpack, x + 172, y - 10);
        room.AddClothing(Clothes.Mittens, x + 236, y + 2);
    }
}
