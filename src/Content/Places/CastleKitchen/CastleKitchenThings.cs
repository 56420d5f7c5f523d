using Content.Cooking;

namespace Content;

/// <summary>What lies about in the kitchen: all that a cake needs, and more.</summary>
internal static class CastleKitchenThings
{
    public static void AddKitchenThings(this Stage room)
    {
        foreach ((int i, Toy thing) in CakeMixers.NewStaples().Index()) room.Take(thing, 460 + 76 * i, 736);
        foreach ((int i, Toy thing) in CakeMixers.NewSpecialities().Index()) room.Take(thing, 840 + 84 * i, 740);
        foreach ((int i, Toy thing) in CakeMixers.NewStaples().Index()) room.Take(thing, 1440 + 72 * i, 742);

        (Picture Food, float X, float High)[] foods =
        [
            (Icons.Pineapple, 240, 60), (Icons.Croissant, 1880, 38), (Icons.CheeseWedge, 1970, 40), (Icons.RedApple, 2040, 40),
            (Icons.Pretzel, 2120, 38), (Icons.HoneyPot, 2210, 50), (Icons.Tangerine, 2600, 38),
        ];
        foreach ((Picture food, float x, float high) in foods) room.Food(food, x, 740, high);
        (Picture Food, float X, float High)[] toppings = [(Icons.Cherries, 1730, 38), (Icons.Cookie, 1800, 32)];
        foreach ((Picture food, float x, float high) in toppings) room.Food(food, x, 744, high).Tagged(IceCones.Inside);

        room.Toy(Icons.Broom, Stuff.Wood, 90, 738, high: 84).Says(Sounds.House.Scrub).Tapped.Swings();
        room.Toy(Icons.Cat, Stuff.Plush, 350, 736, high: 80).Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Tapped.Hops(height: 18);
        Holder nest = Carrier.Basket("Bread basket", Stuff.Wood, Pictures.PuzzleIsland.SoftBasketBack, Pictures.PuzzleIsland.SoftBasketFront, bottom: -46)
            .On(room, 2330, 738).Inside;
        nest.AddEgg(-26);
        nest.AddEgg(26);
    }
}
