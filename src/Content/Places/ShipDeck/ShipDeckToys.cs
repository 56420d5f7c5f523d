using Content.Pirates;
using static Content.Pictures.Harbour;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>What lies about on deck, and who plays with it.</summary>
internal static class ShipDeckToys
{
    public static void AddGames(this Stage room)
    {
        (Holder red, Holder blue) = room.AddCrabDuel(300, 660);
        red.Toy(SwordRed, Stuff.Wood);
        blue.Toy(SwordBlue, Stuff.Wood);
        room.Toy(SwordGreen, Stuff.Wood, 590, 744);
        room.Toy(SwordViolet, Stuff.Wood, 4090, 748);

        Holder[] tops = room.AddBarrelStack(ShipDeck.SAIL, 642);
        (Picture Whole, Picture Broken)[] bottles =
        [
            (BottleRed, BottleRedBroken), (BottleBlue, BottleBlueBroken), (BottleYellow, BottleYellowBroken),
            (BottleGreen, BottleGreenBroken), (BottleViolet, BottleVioletBroken),
        ];
        foreach ((Holder top, var bottle) in tops.Zip(bottles)) top.Take(BarrelStacks.NewBottle(bottle.Whole, bottle.Broken));

        room.AddToyCannon(2930, 646);
        room.AddBoatTrip(2980, 340).Toy(Boat, Stuff.Wood).Sails().Tapped.Hops(height: 16);
        room.AddChestCrane(3800, 180, foot: 549);
    }

    public static void AddSeats(this Stage room)
    {
        Piece bench = room.Stand("Barrel to sit on", 3430, 650, shadow: 60).Layers(BarrelSide);
        bench.TouchArea(0, -44, 200, 88).Answers(Sounds.Tap.Wood); // wider than who sits on it
        bench.Seat(0, -88).Person(ShipDeckPeople.ShipsBaby);
        Piece table = room.Stand("Barrel", 3180, 640, shadow: 50).Layers(Barrel).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(-36, 36, -102).MadeOf(Grounds.Wood);
        top.Toy(Icons.Compass, Stuff.Metal, high: 44).Tapped.Spins(turns: 2);
        Piece stool = room.Stand("Keg", 3090, 660, shadow: 46).Layers(BarrelEnd).Answers(Sounds.Tap.Wood);
        stool.Seat(0, -92);
    }

    public static void AddCrew(this Stage room)
    {
        room.Person(ShipDeckPeople.Gunner, 3274, 742).Holds(Toy.Loose(Hook, Stuff.Metal));
        room.Person(ShipDeckPeople.CabinGirl, 3600, 738).Holds(Icons.Telescope, Stuff.Metal, high: 52);
        room.Person(ShipDeckPeople.OldSailor, 2044, 742)
            .Holds(Toy.Loose(Icons.Accordion, Stuff.Wood, high: 60).Says(Sounds.Play.Accordion));
        room.Person(ShipDeckPeople.Passenger, 1820, 700).Holds(Icons.Luggage, Stuff.Plastic, high: 78);
    }

    public static void AddThings(this Stage room)
    {
        room.Toy(RopeCoil, Stuff.Plant, 180, 724).Tapped.Spins();
        room.Toy(Icons.Feather, Stuff.Plant, 420, 736, high: 42);
        room.Toy(Icons.Coconut, Stuff.Wood, 500, 728, high: 44);
        room.Toy(Icons.Parrot, Stuff.Plush, 660, 726, high: 76).Says(Sounds.Animal.Bird).Tapped.Hops(height: 60);
        room.AddProvisions("Fruit crate", 790, 712, (Icons.Pineapple, 62), (Icons.Melon, 38));
        room.Toy(Icons.Bucket, Stuff.Metal, 1130, 700, high: 54).Says(Sounds.Water.Splash).Tapped.Puffs(Puff.Drops, 0, -50);
        room.Toy(Icons.Drum, Stuff.Wood, 1090, 744, high: 52).Says(Sounds.Play.Drum).Tapped.Puffs(Puff.Notes, 0, -40);
        room.Toy(Icons.SpiralShell, Stuff.China, 1260, 738, high: 36).Says(Sounds.Water.Bubbles);
        room.Toy(Icons.Lobster, Stuff.Plush, 1450, 732, high: 56).Says(Sounds.Toy.Squeak).Tapped.Hops(sideways: -30);
        room.Toy(Icons.Broom, Stuff.Wood, 1640, 742, high: 110).Says(Sounds.House.Scrub).Tapped.Swings();
        room.Toy(Icons.Anchor, Stuff.Heavy, 2180, 740, high: 86).Says(Sounds.Tap.Metal).Tapped.Swings();
        room.Food(Icons.Banana, 2280, 742, high: 42);
        room.Toy(StarfishSun, Stuff.Plush, 1930, 744).Tapped.Spins();
        room.AddProvisions("Crate of oranges", 2600, 738, (Icons.Tangerine, 32), (Icons.Lemon, 32), (Icons.Tangerine, 32));
        room.Toy(Icons.WorldMap, Stuff.Paper, 2760, 738, high: 52).Says(Sounds.House.Page);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 2990, 742, high: 44).Bouncy();
        room.Toy(Icons.Scroll, Stuff.Paper, 3140, 742, high: 44).Says(Sounds.House.Page);
        room.Toy(Icons.RingBuoy, Stuff.Plastic, 3500, 748, high: 58).Hangs().Tapped.Spins();
        room.Clothing(PirateHats.Red, 2380, 736);
        room.Clothing(PirateHats.RedBandana, 2490, 744);
        room.Clothing(PirateHats.TealBandana, 950, 744);
        room.Toy(Icons.Trumpet, Stuff.Metal, 3880, 742, high: 46).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -40);
        room.Toy(Icons.Fish, Stuff.Plush, 1560, 738, high: 44).Says(Sounds.Animal.Fish).Tapped.Hops(height: 70);
        room.Toy(Icons.Octopus, Stuff.Plush, 3960, 690, high: 56).Says(Sounds.Water.Squirt).Tapped.Hops();
        room.Toy(Icons.Coin, Stuff.Metal, 2870, 744, high: 34).Tapped.Spins(turns: 2);
        room.Toy(Icons.Kite, Stuff.Paper, 4170, 744, high: 80).Says(Sounds.Weather.Gust)
            .Tapped.Hops(height: 260, sideways: -60, seconds: 2);
    }
}
