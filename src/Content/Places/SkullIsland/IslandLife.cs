using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Puzzles;
using Content.Toys;
using Content.Water;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>
/// What is on the beach of the skull island: palms, two huts, a buried treasure with its map, a perch with parrots, and the people with
/// their toys.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down: those of furniture count from the upper left corner of the place, and those on the furniture
/// from its own position. Parts are placed to fit the furniture's pictures, and drawn in the order in which they are added.
/// </remarks>
internal static class IslandLife
{
    /// <param name="cave">The floor of the cave in the rock, where a small treasure lies.</param>
    public static void AddIslandLife(this Stage room, Surface cave)
    {
        room.AddPalms();
        room.AddOpenHut(430, 612).Person(SkullIslanders.Hostess);
        room.AddHidingHut(SkullIslanders.Hider, 1640, 610);
        room.AddTreasureMap(800, 700);
        room.AddBuriedTreasure(1470, 664); // where the map has a cross
        room.AddPerch(2200, 640);
        cave.AddCaveTreasure();

        room.Person(SkullIslanders.Scout, 622, 730).Wears(Telescopes.Spyglass);
        room.Toy(Balls.SoccerBall, 548, 744);

        Piece stool = room.Stand("Barrel", 1990, 712, shadow: 50).Layers(Pictures.ShipDeck.Barrel).Answers(Sounds.Tap.Wood);
        stool.Chair(0, -104).Person(SkullIslanders.OldPirate).Holds(ToyInstruments.Accordion);

        AddCrabAndParrot(room, 288, 738);
        AddProvisionsWithMap(room, 946, 724);
        AddDiggingBaby(room, 1366, 732);
        AddChestOfHats(room, 1836, 700);
        AddSunLounger(room, 2970, 724);
    }

    private static void AddCrabAndParrot(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Crab, x, y);
        room.Toy(CuddlyToys.Parrot, x + 62, y - 6);
    }

    /// <summary>Adds food and a compass, and a rolled map that a tap opens.</summary>
    private static void AddProvisionsWithMap(Stage room, float x, float y)
    {
        room.AddProvisions("Rations", x, y, Foods.Coconut, Foods.Banana, Foods.Mango);
        room.Toy(Treasures.Compass, x - 58, y + 12);
        Toy map = room.Toy(TreasureMapRolled, Stuff.Paper, x + 66, y + 10).Says(Sounds.House.Page);
        Piece rolled = map.FirstPicture;
        Piece open = map.Look.Put(TreasureMap, 0, -47).High(100);
        map.Refit().StandingOn(44).Leaning(14);
        Switch unrolled = map.Root.Switch().Hides(rolled).Shows(open);
        map.Tapped.Flips(unrolled);
    }

    /// <summary>Adds a baby with a bucket and a spade, beside the spot where the treasure is buried.</summary>
    private static void AddDiggingBaby(Stage room, float x, float y)
    {
        room.Person(SkullIslanders.SandBaby, x, y);
        room.Toy(Buckets.SandBucket, x + 64, y + 8).Says(Sounds.Playground.Dig);
        room.Toy(Sandpits.Spade, x + 108, y).Leaning(18);
        room.Toy(Treasures.OldKey, x + 30, y + 14);
    }

    private static void AddChestOfHats(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.Clothing(PirateHats.Captain, -30);
        chest.Clothing(PirateHats.Red, 40);
        room.Toy(ToyInstruments.Drum, x + 88, y + 42);
    }

    private static void AddSunLounger(Stage room, float x, float y)
    {
        room.SunLounger(x, y);
        room.Toy(Beverages.CoconutDrink, x - 96, y + 12, height: 66);
        room.Food(Sandwich, x - 46, y + 20);
        room.Toy(SeaFinds.CoralStarfish, x + 130, y + 14, height: 50);
        room.Toy(SeaFinds.OrangeShell, x + 170, y + 8, height: 40);
    }

    private static void AddPalms(this Stage room)
    {
        room.Stand("Palm", 720, 590, shadow: 40).GrowsPalm(PalmLarge, PalmLargeSnow, leaves: (75, -470), coconuts: (59, -410));
        room.Stand("Palm", 2300, 590, shadow: 40).GrowsPalm(PalmSmall, PalmSmallSnow, leaves: (-30, -340), coconuts: (-47, -280));
        room.Stand("Pennants", 1756, 262).AtDepth(592).Layers(Pennants).Answers(Sounds.Tap.Rustle);
    }

    private static void AddTreasureMap(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Map stand", x, y, shadow: 70).Layers(MapStand);
        stand.Thing("Map", 0, -157).Layers(TreasureMap).Pressed().Wobbles().Sounds(Sounds.House.Page).Puffs(Puff.Sparkles, 40, 10);
    }

    /// <summary>Adds a perch with three parrots, which a child can take off.</summary>
    private static void AddPerch(this Stage room, float x, float y)
    {
        Piece perch = room.Stand("Perch", x, y, shadow: 150).Layers(Pictures.PirateBay.Perch);
        perch.Shelf(left: -150, right: 150, y: -4).MadeOf(Grounds.Wood);
        AddParrot(-100);
        AddParrot(0);
        AddParrot(100);

        void AddParrot(float parrotX) => perch.AnimalSpot(parrotX, -4)
            .Take(SittingAnimals.New("Parrot", Sounds.Bay.Parrot, size: 0.6f, ParrotViolet1, ParrotViolet2, ParrotViolet3));
    }

    private static void AddCaveTreasure(this Surface cave)
    {
        cave.Toy(CuddlyToys.Cat, -60);
        cave.Clothing(BallClothes.PrincesCrown, 4).Tapped.Puffs(Puff.Sparkles);
        cave.Toy(Treasures.GemStone, 56);
        cave.Coin(96);
    }
}
