using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>What lies about on deck, and who plays with it.</summary>
internal static class ShipDeckToys
{
    public static void AddGames(this Stage room)
    {
        (Holder red, Holder blue) = room.AddCrabDuel(300, 660);
        red.Toy(SwordRed, Stuff.Wood).FallsOver();
        blue.Toy(SwordBlue, Stuff.Wood).FallsOver();
        room.Toy(SwordGreen, Stuff.Wood, 540, 716).FallsOver().Leaning(68).Shadowless(); // crossed, for whoever fights next
        room.Toy(SwordViolet, Stuff.Wood, 664, 716).FallsOver().Leaning(-68).Shadowless();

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
        bench.Chair(0, -88).Person(ShipDeckPeople.ShipsBaby);
        Piece table = room.Stand("Barrel", 3180, 640, shadow: 50).Layers(Barrel).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(-36, 36, -102).MadeOf(Grounds.Wood);
        top.Toy(Treasures.Compass, -14);
        Piece stool = room.Stand("Keg", 3090, 660, shadow: 46).Layers(BarrelEnd).Answers(Sounds.Tap.Wood);
        stool.Chair(0, -92);
    }

    public static void AddCrew(this Stage room)
    {
        room.Person(ShipDeckPeople.Gunner, 3266, 742).Holds(Toy.Loose(Hook, Stuff.Metal));
        room.Person(ShipDeckPeople.CabinGirl, 3600, 738).Wears(Telescopes.Spyglass);
        room.Person(ShipDeckPeople.OldSailor, 1734, 742)
            .Holds(ToyInstruments.Accordion);
        room.Person(ShipDeckPeople.Passenger, 2072, 706);
        room.Toy(Bags.BlueSuitcase, 1952, 730).Inside.Toy(HouseholdThings.Camera);
    }

    public static void AddThings(this Stage room)
    {
        AddNest(room, 150, 730);
        AddScrubbing(room, 1262, 728);
        AddStores(room, 2412, 732);
        AddMapReading(room, 3076, 728);
        AddMusic(room, 3728, 734);
        AddDressingUp(room, 4062, 690);
        room.Toy(Balls.SoccerBall, 2812, 736);
    }

    /// <summary>The parrot has found a coil of rope to sit in.</summary>
    private static void AddNest(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Parrot, x + 2, y - 26);
        room.Toy(RopeCoil, Stuff.Plant, x, y).Tapped.Spins();
    }

    /// <summary>Somebody is scrubbing the deck, and has been called away.</summary>
    private static void AddScrubbing(Stage room, float x, float y)
    {
        room.Toy(HouseholdThings.Broom, x - 52, y - 8);
        room.Toy(Buckets.Bucket, x, y).Says(Sounds.Water.Splash).Tapped.Puffs(Puff.Drops, 0, -70);
        room.Toy(SeaFinds.YellowStarfish, x + 58, y + 12);
    }

    /// <summary>They have just been hoisted aboard, with a lobster that nobody ordered.</summary>
    private static void AddStores(Stage room, float x, float y)
    {
        room.AddProvisions("Fruit crate", x - 58, y - 14, Foods.Pineapple, Foods.Melon);
        room.AddProvisions("Crate of oranges", x + 44, y, Foods.Tangerine, Foods.Lemon, Foods.Tangerine);
        room.Toy(CuddlyToys.Lobster, x + 132, y + 14);
    }

    private static void AddMapReading(Stage room, float x, float y)
    {
        room.Toy(Treasures.WorldMap, x, y);
        room.Toy(Treasures.Scroll, x + 58, y + 10);
        room.Coin(x + 20, y + 18);
    }

    private static void AddMusic(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Octopus, x, y - 14);
        room.Toy(ToyInstruments.Cornet, x + 52, y);
        room.Toy(ToyInstruments.Drum, x - 50, y + 8);
    }

    /// <summary>Hats for everybody who comes aboard without one.</summary>
    private static void AddDressingUp(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.Clothing(PirateHats.Red, -36);
        chest.Clothing(PirateHats.RedBandana, 40);
        room.Clothing(PirateHats.TealBandana, x - 52, y + 52);
    }
}
