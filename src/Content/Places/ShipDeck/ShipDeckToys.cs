using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The games, the seats, the people and the loose things on the deck of the pirate ship.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class ShipDeckToys
{
    public static void AddGames(this Stage room)
    {
        (Holder red, Holder blue) = room.AddCrabDuel(300, 660);
        red.Toy(SwordRed, Stuff.Wood).FallsOver();
        blue.Toy(SwordBlue, Stuff.Wood).FallsOver();

        // Two crossed swords beside the duel.
        room.Toy(SwordGreen, Stuff.Wood, 540, 716).FallsOver().Leaning(68).Shadowless();
        room.Toy(SwordViolet, Stuff.Wood, 664, 716).FallsOver().Leaning(-68).Shadowless();

        // A stack of barrels that tumbles when its wedge is pulled out, with a bottle on each barrel.
        Holder[] barrelTops = room.AddBarrelStack(ShipDeck.SAIL_X, 642);
        barrelTops[0].Take(BarrelStacks.NewBottle(BottleRed, BottleRedBroken));
        barrelTops[1].Take(BarrelStacks.NewBottle(BottleBlue, BottleBlueBroken));
        barrelTops[2].Take(BarrelStacks.NewBottle(BottleYellow, BottleYellowBroken));
        barrelTops[3].Take(BarrelStacks.NewBottle(BottleGreen, BottleGreenBroken));
        barrelTops[4].Take(BarrelStacks.NewBottle(BottleViolet, BottleVioletBroken));

        room.AddToyCannon(2930, 646);

        Holder boatSlide = room.AddBoatTrip(2980, 340);
        Toy boat = boatSlide.Toy(Boat, Stuff.Wood).Sails();
        boat.Tapped.Hops(height: 16);
        room.AddChestCrane(3800, 180, foot: 549);
    }

    public static void AddSeats(this Stage room)
    {
        Piece bench = room.Stand("Barrel to sit on", 3430, 650, shadow: 60).Layers(BarrelSide);
        // The touch area is so wide that a finger finds the barrel beside whoever sits on it.
        bench.TouchArea(0, -44, width: 200, height: 88).Answers(Sounds.Tap.Wood);
        bench.Chair(0, -88).Person(ShipDeckPeople.ShipsBaby);
        Piece table = room.Stand("Barrel", 3180, 640, shadow: 50).Layers(Barrel).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(left: -36, right: 36, y: -102).MadeOf(Grounds.Wood);
        top.Toy(Treasures.Compass, -14);
        Piece stool = room.Stand("Keg", 3090, 660, shadow: 46).Layers(BarrelEnd).Answers(Sounds.Tap.Wood);
        stool.Chair(0, -92);
    }

    public static void AddCrew(this Stage room)
    {
        room.Person(ShipDeckPeople.Gunner, 3266, 742).Holds(Toy.Loose(Hook, Stuff.Metal));
        room.Person(ShipDeckPeople.CabinGirl, 3600, 738).Wears(Telescopes.Spyglass);
        room.Person(ShipDeckPeople.OldSailor, 1734, 742).Holds(ToyInstruments.Accordion);
        room.Person(ShipDeckPeople.Passenger, 2072, 706);
        room.Toy(Bags.BlueSuitcase, 1952, 730).Inside.Toy(HouseholdThings.Camera);
    }

    public static void AddThings(this Stage room)
    {
        AddParrotOnRope(room, 150, 730);
        AddBroomAndBucket(room, 1262, 728);
        AddProvisions(room, 2412, 732);
        AddMaps(room, 3076, 728);
        AddInstruments(room, 3728, 734);
        AddChestOfHats(room, 4062, 690);
        room.Toy(Balls.SoccerBall, 2812, 736);
    }

    /// <summary>Adds a coil of rope, and a toy parrot that sits in it as in a nest.</summary>
    private static void AddParrotOnRope(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Parrot, x + 2, y - 26);
        room.Toy(RopeCoil, Stuff.Plant, x, y).Tapped.Spins();
    }

    private static void AddBroomAndBucket(Stage room, float x, float y)
    {
        room.Toy(HouseholdThings.Broom, x - 52, y - 8);
        room.Toy(Buckets.Bucket, x, y).Says(Sounds.Water.Splash).Tapped.Puffs(Puff.Drops, 0, -70);
        room.Toy(SeaFinds.YellowStarfish, x + 58, y + 12);
    }

    private static void AddProvisions(Stage room, float x, float y)
    {
        room.AddProvisions("Fruit crate", x - 58, y - 14, Foods.Pineapple, Foods.Melon);
        room.AddProvisions("Crate of oranges", x + 44, y, Foods.Tangerine, Foods.Lemon, Foods.Tangerine);
        room.Toy(CuddlyToys.Lobster, x + 132, y + 14);
    }

    private static void AddMaps(Stage room, float x, float y)
    {
        room.Toy(Treasures.WorldMap, x, y);
        room.Toy(Treasures.Scroll, x + 58, y + 10);
        room.Coin(x + 20, y + 18);
    }

    private static void AddInstruments(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Octopus, x, y - 14);
        room.Toy(ToyInstruments.Cornet, x + 52, y);
        room.Toy(ToyInstruments.Drum, x - 50, y + 8);
    }

    private static void AddChestOfHats(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.Clothing(PirateHats.Red, -36);
        chest.Clothing(PirateHats.RedBandana, 40);
        room.Clothing(PirateHats.TealBandana, x - 52, y + 52);
    }
}
