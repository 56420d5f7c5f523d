using Content.Cooking;

namespace Content;

/// <summary>What lies about in the kitchen: all that a cake needs, and more.</summary>
internal static class CastleKitchenThings
{
    // Close together, as somebody has put them down who carried them all at once.
    private static readonly (float X, float Y)[] _armful = [(0, -18), (36, 6), (78, -12), (124, 2), (160, -16)];

    public static void AddKitchenThings(this Stage room)
    {
        room.PutDown(CakeMixers.NewStaples(), 470, 738);
        room.PutDown(CakeMixers.NewSpecialities(), 1000, 738);
        room.PutDown(CakeMixers.NewStaples(), 1430, 740);
        room.Food(Icons.Cherries, 1690, 746, high: 38).Tagged(IceCones.Inside);
        room.Food(Icons.Cookie, 1738, 740, high: 34).Tagged(IceCones.Inside);

        room.Toy(Icons.Broom, Stuff.Wood, 84, 738, high: 96).Says(Sounds.House.Scrub).Tapped.Swings();
        room.Toy(Icons.Cat, Stuff.Plush, 300, 716, high: 92).Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Tapped.Hops(height: 18); // by the fire
        AddBreakfast(room, 2330, 738);
    }

    private static void PutDown(this Stage room, IEnumerable<Toy> armful, float x, float y)
    {
        foreach (((float dx, float dy), Toy thing) in _armful.Zip(armful)) room.Take(thing, x + dx, y + dy);
    }

    private static void AddBreakfast(Stage room, float x, float y)
    {
        Holder nest = Carrier.Basket(
            "Bread basket", Stuff.Wood, Pictures.PuzzleIsland.SoftBasketBack, Pictures.PuzzleIsland.SoftBasketFront, bottom: -46)
            .On(room, x, y).Inside;
        nest.AddEgg(-26);
        nest.AddEgg(26);
        room.Scatter(
        [
            (Icons.HoneyPot, 64, x - 118, y - 16), (Icons.Croissant, 44, x - 86, y + 6), (Icons.Pretzel, 42, x - 158, y + 4),
            (Icons.CheeseWedge, 46, x + 96, y + 4), (Icons.Pineapple, 84, x + 122, y - 20), (Icons.RedApple, 42, x + 148, y + 6),
        ]);
    }
}
