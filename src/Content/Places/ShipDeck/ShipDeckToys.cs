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
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class ShipDeckToys
{
    public static void AddGames(this Stage room)
    {
        (Holder red, Holder blue) = room.AddCrabDuel(300, 660);
        red.AddToy(SwordRed, Stuff.Wood).FallsOver();
        blue.AddToy(SwordBlue, Stuff.Wood).FallsOver();

        // Two crossed swords beside the duel.
        room.AddToy(SwordGreen, Stuff.Wood, 540, 716).FallsOver().Leaning(68).Shadowless();
        room.AddToy(SwordViolet, Stuff.Wood, 664, 716).FallsOver().Leaning(-68).Shadowless();

        // A stack of barrels that tumbles when its wedge is pulled out, with a bottle on each barrel.
        Holder[] barrelTops = room.AddBarrelStack(ShipDeck.SAIL_X, 642);
        (Picture Whole, Picture Broken)[] bottles =
        [
            (BottleRed, BottleRedBroken), (BottleBlue, BottleBlueBroken), (BottleYellow, BottleYellowBroken),
            (BottleGreen, BottleGreenBroken), (BottleViolet, BottleVioletBroken),
        ];
        for (int i = 0; i < bottles.Length; i++) barrelTops[i].AddToy(BarrelStacks.NewBottle(bottles[i].Whole, bottles[i].Broken));

        room.AddToyCannon(2930, 646);

        Holder boatSlide = room.AddBoatTrip(2980, 340);
        Toy boat = boatSlide.AddToy(Boat, Stuff.Wood).Sails();
        boat.Tapped.Hops(height: 16);
        room.AddChestCrane(3800, 180, foot: 549);
    }

    public static void AddSeats(this Stage room)
    {
        // A barrel that lies on its side. Its touch area is so wide that a finger finds the barrel beside whoever sits on it.
        Piece lyingBarrel = room.AddFurniture("Barrel to sit on", 3430, 650, shadowRadius: 60).Layers(BarrelSide);
        lyingBarrel.TouchArea(0, -44, width: 200, height: 88).WobblesWhenPressed(Sounds.Tap.Wood);
        lyingBarrel.AddChair(0, -88).AddPerson(ShipDeckPeople.ShipsBaby);

        // Another barrel serves as a table, and a keg beside it as a stool.
        Piece table = room.AddFurniture("Barrel", 3180, 640, shadowRadius: 50).Layers(Barrel).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -36, right: 36, y: -102).MadeOf(Grounds.Wood);
        top.AddToy(Treasures.Compass, -14);
        Piece stool = room.AddFurniture("Keg", 3090, 660, shadowRadius: 46).Layers(BarrelEnd).WobblesWhenPressed(Sounds.Tap.Wood);
        stool.AddChair(0, -92);
    }

    public static void AddCrew(this Stage room)
    {
        room.AddPerson(ShipDeckPeople.Gunner, 3266, 742).Holds(Toy.FromPicture(Hook, Stuff.Metal));
        room.AddPerson(ShipDeckPeople.CabinGirl, 3600, 738).Wears(Telescopes.Spyglass);
        room.AddPerson(ShipDeckPeople.OldSailor, 1734, 742).Holds(ToyInstruments.Accordion);
        room.AddPerson(ShipDeckPeople.Passenger, 2072, 706);
        room.AddToy(Bags.BlueSuitcase, 1952, 730).Inside.AddToy(HouseholdThings.Camera);
    }

    public static void AddThings(this Stage room)
    {
        AddParrotOnRope(room, 150, 730);
        AddBroomAndBucket(room, 1262, 728);
        AddFruitCrates(room, 2412, 732);
        AddMaps(room, 3076, 728);
        AddInstruments(room, 3728, 734);
        AddChestOfHats(room, 4062, 690);
        room.AddToy(Balls.SoccerBall, 2812, 736);
    }

    /// <summary>Adds a coil of rope, and a toy parrot that sits in it as in a nest.</summary>
    private static void AddParrotOnRope(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Parrot, x + 2, y - 26);
        room.AddToy(RopeCoil, Stuff.Plant, x, y).Tapped.Spins();
    }

    /// <summary>Adds a broom and a bucket for the deck, and a starfish.</summary>
    private static void AddBroomAndBucket(Stage room, float x, float y)
    {
        room.AddToy(HouseholdThings.Broom, x - 52, y - 8);
        room.AddToy(Buckets.Bucket, x, y).SoundsWhenTapped(Sounds.Water.Splash).Tapped.Puffs(Puff.Drops, 0, -70);
        room.AddToy(SeaFinds.YellowStarfish, x + 58, y + 12);
    }

    /// <summary>Adds two crates of fruit, and a toy lobster.</summary>
    private static void AddFruitCrates(Stage room, float x, float y)
    {
        room.AddProvisions("Fruit crate", x - 58, y - 14, Foods.Pineapple, Foods.Melon);
        room.AddProvisions("Crate of oranges", x + 44, y, Foods.Tangerine, Foods.Lemon, Foods.Tangerine);
        room.AddToy(CuddlyToys.Lobster, x + 132, y + 14);
    }

    /// <summary>Adds two maps, and a coin.</summary>
    private static void AddMaps(Stage room, float x, float y)
    {
        room.AddToy(Treasures.WorldMap, x, y);
        room.AddToy(Treasures.Scroll, x + 58, y + 10);
        room.AddCoin(x + 20, y + 18);
    }

    /// <summary>Adds a cornet and a drum for a toy octopus.</summary>
    private static void AddInstruments(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Octopus, x, y - 14);
        room.AddToy(ToyInstruments.Cornet, x + 52, y);
        room.AddToy(ToyInstruments.Drum, x - 50, y + 8);
    }

    private static void AddChestOfHats(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.AddClothing(PirateHats.Red, -36);
        chest.AddClothing(PirateHats.RedBandana, 40);
        room.AddClothing(PirateHats.TealBandana, x - 52, y + 52);
    }
}
