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
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class IslandLife
{
    // Where the treasure is buried. The cross on the pictures of the map marks this spot.
    private const float TREASURE_X = 1470;
    private const float TREASURE_Y = 664;

    /// <param name="cave">The floor of the cave in the rock, where a small treasure lies.</param>
    public static void AddIslandLife(this Stage room, Surface cave)
    {
        AddPalms(room);
        room.AddFurniture("Pennants", 1756, 262).DrawnAsIfAtY(592).Layers(Pennants).WobblesWhenPressed(Sounds.Tap.Rustle);
        room.AddOpenHut(430, 612).AddPerson(SkullIslanders.Hostess);
        room.AddHidingHut(SkullIslanders.Hider, 1640, 610);
        AddMapStand(room, 800, 700);
        room.AddBuriedTreasure(TREASURE_X, TREASURE_Y);
        AddPerch(room, 2200, 640);
        AddCaveTreasure(cave);

        room.AddPerson(SkullIslanders.Scout, 622, 730).Wears(Telescopes.Spyglass);
        room.AddToy(Balls.SoccerBall, 548, 744);

        Piece barrel = room.AddFurniture("Barrel", 1990, 712, shadowRadius: 50).Layers(Pictures.ShipDeck.Barrel)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        barrel.AddChair(0, -104).AddPerson(SkullIslanders.OldPirate).Holds(ToyInstruments.Accordion);

        room.AddToy(CuddlyToys.Crab, 288, 738);
        room.AddToy(CuddlyToys.Parrot, 350, 732);
        AddProvisionsWithMap(room, 946, 724);
        AddDiggingBaby(room, 1366, 732);
        AddChestOfHats(room, 1836, 700);
        AddLoungerWithSnacks(room, 2970, 724);
    }

    /// <summary>Adds food and a compass, and a rolled map that a tap opens.</summary>
    private static void AddProvisionsWithMap(Stage room, float x, float y)
    {
        room.AddProvisions("Rations", x, y, Foods.Coconut, Foods.Banana, Foods.Mango);
        room.AddToy(Treasures.Compass, x - 58, y + 12);
        Toy map = room.AddToy(TreasureMapRolled, Stuff.Paper, x + 66, y + 10).SoundsWhenTapped(Sounds.House.Page);
        UnrollsWhenTapped(map);
    }

    private static void UnrollsWhenTapped(Toy map)
    {
        Piece rolled = map.FirstPicture;
        Piece open = map.Look.Put(TreasureMap, 0, -47).ScaledToHeight(100);
        map.Refit().WithShadowRadius(44).Leaning(14); // the toy is as large as the open map now
        Switch unrolled = map.Root.AddSwitch().Hides(rolled).Shows(open);
        map.Tapped.Flips(unrolled);
    }

    /// <summary>Adds a baby with a bucket and a spade, beside the spot where the treasure is buried.</summary>
    private static void AddDiggingBaby(Stage room, float x, float y)
    {
        room.AddPerson(SkullIslanders.SandBaby, x, y);
        room.AddToy(Buckets.SandBucket, x + 64, y + 8).SoundsWhenTapped(Sounds.Playground.Dig);
        room.AddToy(Sandpits.Spade, x + 108, y).Leaning(18);
        room.AddToy(Treasures.OldKey, x + 30, y + 14);
    }

    private static void AddChestOfHats(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.AddClothing(PirateHats.Captain, -30);
        chest.AddClothing(PirateHats.Red, 40);
        room.AddToy(ToyInstruments.Drum, x + 88, y + 42);
    }

    private static void AddLoungerWithSnacks(Stage room, float x, float y)
    {
        room.AddSunLounger(x, y);
        room.AddToy(Beverages.CoconutDrink, x - 96, y + 12, height: 66);
        room.AddFood(Sandwich, x - 46, y + 20);
        room.AddToy(SeaFinds.CoralStarfish, x + 130, y + 14, height: 50);
        room.AddToy(SeaFinds.OrangeShell, x + 170, y + 8, height: 40);
    }

    private static void AddPalms(Stage room)
    {
        room.AddFurniture("Palm", 720, 590, shadowRadius: 40).GrowsPalm(PalmLarge, PalmLargeSnow, leaves: (75, -470), coconuts: (59, -410));
        room.AddFurniture("Palm", 2300, 590, shadowRadius: 40)
            .GrowsPalm(PalmSmall, PalmSmallSnow, leaves: (-30, -340), coconuts: (-47, -280));
    }

    private static void AddMapStand(Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Map stand", x, y, shadowRadius: 70).Layers(MapStand);
        stand.AddGroup("Map", 0, -157).Layers(TreasureMap).Pressed().Wobbles().Sounds(Sounds.House.Page).Puffs(Puff.Sparkles, 40, 10);
    }

    /// <summary>Adds a perch with three parrots, which a child can take off.</summary>
    private static void AddPerch(Stage room, float x, float y)
    {
        Piece perch = room.AddFurniture("Perch", x, y, shadowRadius: 150).Layers(Pictures.PirateBay.Perch);
        perch.AddShelf(left: -150, right: 150, y: -4).MadeOf(Grounds.Wood);
        AddParrot(-100);
        AddParrot(0);
        AddParrot(100);

        void AddParrot(float parrotX) => perch.AddAnimalSpot(parrotX, -4)
            .AddToy(SittingAnimals.New("Parrot", Sounds.PirateBay.Parrot, size: 0.6f, ParrotViolet1, ParrotViolet2, ParrotViolet3));
    }

    private static void AddCaveTreasure(Surface cave)
    {
        cave.AddToy(CuddlyToys.Cat, -60);
        cave.AddClothing(BallClothes.PrincesCrown, 4).Tapped.Puffs(Puff.Sparkles);
        cave.AddToy(Treasures.GemStone, 56);
        cave.AddCoin(96);
    }
}
