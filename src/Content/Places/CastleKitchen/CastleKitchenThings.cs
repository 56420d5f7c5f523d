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

        room.Scatter(
        [
            (Icons.Pineapple, 60, 240, 740), (Icons.Croissant, 38, 1880, 740), (Icons.CheeseWedge, 40, 1970, 740),
            (Icons.RedApple, 40, 2040, 740), (Icons.Pretzel, 38, 2120, 740), (Icons.HoneyPot, 50, 2210, 740),
            (Icons.Tangerine, 38, 2600, 740),
        ]);
        room.Food(Icons.Cherries, 1730, 744, high: 38).Tagged(IceCones.Inside);
        room.Food(Icons.Cookie, 1800, 744, high: 32).Tagged(IceCones.Inside);

        room.Toy(Icons.Broom, Stuff.Wood, 90, 738, high: 84).Says(Sounds.House.Scrub).Tapped.Swings();
        room.Toy(Icons.Cat, Stuff.Plush, 350, 736, high: 80).Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Tapped.Hops(height: 18);
        Holder nest = Carrier.Basket(
            "Bread basket", Stuff.Wood, Pictures.PuzzleIsland.SoftBasketBack, Pictures.PuzzleIsland.SoftBasketFront, bottom: -46)
            .On(room, 2330, 738).Inside;
        nest.AddEgg(-26);
        nest.AddEgg(26);
    }
}
