using Content.Railway;
using Content.Shops;

namespace Content;

/// <summary>The luggage scanner with its suitcases, and the shop with its alarm gate.</summary>
internal static class StationLuggage
{
    private const float HALL = Station.LUGGAGE_HALL;

    public static void AddLuggage(this Stage room)
    {
        Holder tray = room.AddLuggageScanner(HALL + 340, 606);
        Suitcases.NewBlue().On(tray).Inside.Toy(Icons.Cactus, Stuff.Plant, high: 56).OfKind(LuggageScanners.Cactus);
        AddStowaways(room, HALL + 540, 738);

        room.AddTravelShop(HALL + 1900, 604);
        room.AddAlarmGate(HALL + 2250, 690, cameraX: HALL + 2100, cameraY: 90);
    }

    /// <summary>Nobody owns up to this suitcase.</summary>
    private static void AddStowaways(Stage room, float x, float y)
    {
        room.Toy(Icons.Skunk, Stuff.Plush, x - 106, y - 12, high: 84).OfKind(LuggageScanners.Skunk)
            .Says(Sounds.Body.Sneeze).Tapped.Puffs(Puff.Dust, 40, -50);
        Holder suitcase = Suitcases.NewCoral().On(room, x, y - 4).Inside;
        suitcase.Clothing(Clothes.Tee.In(0x6fbf5a) with { Folded = Pictures.Shop.FoldedClothes1 }, -24);
        suitcase.Toy(Icons.Magnet, Stuff.Metal, 28, high: 52);
        room.Toy(Icons.Crab, Stuff.Plush, x + 84, y + 6, high: 48).OfKind(LuggageScanners.Crab)
            .Says(Sounds.Tap.Rattle).Tapped.Hops(height: 10, sideways: 60, seconds: 0.8f);
    }

    private static void AddTravelShop(this Stage room, float x, float y)
    {
        Piece shelf = room.Stand("Travel shop", x, y, shadow: 205).Layers(Pictures.Shop.FoodShelfBack);
        Surface high = shelf.Shelf(-186, 186, -248), middle = shelf.Shelf(-186, 186, -154), low = shelf.Shelf(-186, 186, -60);
        high.Clothing(Clothes.StrawHat, -140);
        high.Clothing(Clothes.Cap, -44);
        high.Clothing(Clothes.Sunglasses, 52);
        high.Toy(Icons.Camera, Stuff.Plastic, 140, high: 44).Says(Sounds.House.Camera);
        middle.Toy(Icons.PostalHorn, Stuff.Metal, -148, high: 46).Says(Sounds.Play.Trumpet);
        middle.Toy(Icons.NestingDolls, Stuff.Wood, -74, high: 50).Says(Sounds.Tap.Rattle);
        middle.Toy(Icons.SpiralShell, Stuff.Stone, 0, high: 46).Says(Sounds.Weather.Wind);
        middle.Toy(Icons.Locomotive, Stuff.Wood, 74, high: 50).Says(Sounds.Toy.Train).Rolls();
        middle.Toy(Icons.YoYo, Stuff.Wood, 148, high: 48).Says(Sounds.Tap.Spin);
        low.Food(Icons.ChocolateBar, -148, high: 50);
        low.Food(Icons.Lollipop, -74, high: 50);
        low.Food(Icons.Candy, 0, high: 40);
        low.Food(Icons.Cookie, 74, high: 46);
        low.Food(Icons.HoneyPot, 148, high: 48);
        shelf.Layers(Pictures.Shop.FoodShelfFront).Answers(Sounds.Tap.Rustle);
        room.Sells("Travel shop");
    }
}
