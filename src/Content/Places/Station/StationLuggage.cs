using Content.Cooking;
using Content.Household;
using Content.Music;
using Content.Plants;
using Content.Railway;
using Content.Shops;
using Content.Toys;
using Content.Water;

namespace Content;

/// <summary>
/// Two things to play with in the second hall of the metro station: a scanner for luggage, and the travel shop with its alarm gate.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class StationLuggage
{
    private const float HALL_X = Station.LUGGAGE_HALL_X; // the left end of the hall

    public static void AddLuggage(this Stage room)
    {
        Holder tray = room.AddLuggageScanner(HALL_X + 340, 606);
        tray.AddToy(Bags.BlueSuitcase).Inside.AddToy(Flowers.Cactus).OfKind(LuggageScanners.CactusKind);
        AddThingsToScan(room, HALL_X + 540, 738);

        room.AddTravelShop(HALL_X + 1900, 604);
        room.AddAlarmGate(HALL_X + 2250, 690, cameraX: HALL_X + 2100, cameraY: 90); // a camera on the wall watches the gate
    }

    /// <summary>
    /// Adds a suitcase with a magnet, a skunk and a crab. All of them set off the scanner's siren: the magnet because it is of metal, and
    /// the animals by their kind.
    /// </summary>
    private static void AddThingsToScan(Stage room, float x, float y)
    {
        room.AddToy(Icons.Skunk, Stuff.Plush, x - 106, y - 12, height: 84).OfKind(LuggageScanners.SkunkKind)
            .SoundsWhenTapped(Sounds.Body.Sneeze).BehavesLikeAnimal().Tapped.Puffs(Puff.Dust, 40, -50);
        Holder suitcase = room.AddToy(Bags.CoralSuitcase, x, y - 4).Inside;
        suitcase.AddClothing(Clothes.Tee.In(0x6fbf5a) with { Folded = Pictures.Shop.FoldedClothes1 }, -24);
        suitcase.AddToy(HouseholdThings.Magnet, 28);
        room.AddToy(CuddlyToys.Crab, x + 84, y + 6).OfKind(LuggageScanners.CrabKind);
    }

    /// <summary>Adds a large shelf with things for a journey, which are for sale.</summary>
    private static void AddTravelShop(this Stage room, float x, float y)
    {
        const string SHOP = "Travel shop";

        Piece shelf = room.AddFurniture(SHOP, x, y, shadowRadius: 205).Layers(Pictures.Shop.FoodShelfBack);
        Surface high = shelf.AddShelf(left: -186, right: 186, y: -248);
        Surface middle = shelf.AddShelf(left: -186, right: 186, y: -154);
        Surface low = shelf.AddShelf(left: -186, right: 186, y: -60);
        high.AddClothing(Clothes.StrawHat, -112);
        high.AddClothing(Clothes.Sunglasses, 22);
        high.AddToy(HouseholdThings.Camera, 130);
        middle.AddToy(ToyInstruments.PostalHorn, -148);
        middle.AddToy(Playthings.NestingDolls, -74);
        middle.AddToy(SeaFinds.SpiralShell, 0);
        middle.AddToy(Playthings.Locomotive, 74);
        middle.AddToy(Playthings.YoYo, 148);
        low.AddToy(Foods.ChocolateBar, -148);
        low.AddToy(Foods.Lollipop, -74);
        low.AddToy(Foods.Candy, 0);
        low.AddToy(Foods.Cookie, 74);
        low.AddToy(Foods.HoneyPot, 148);
        shelf.Layers(Pictures.Shop.FoodShelfFront).WobblesWhenPressed(Sounds.Tap.Rustle);
        shelf.AddShelf(left: -196, right: 196, y: -378); // the top of the furniture, which is empty at first
        room.Sells(SHOP); // everything that lies there by now
    }
}
