using Content.Cooking;
using Content.Household;
using Content.Pirates;
using Content.Puzzles;
using static Content.Pictures.Harbour;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>What stands and lies on the beach of the skull island, and who lives there.</summary>
internal static class IslandLife
{
    public static void AddIslandLife(this Stage room, Surface cave)
    {
        room.AddPalms();
        room.AddOpenHut(430, 612).Person(SkullIslanders.Hostess);
        room.AddHidingHut(SkullIslanders.Hider, 1640, 610);
        room.AddTreasureMap(800, 700);
        room.AddBuriedTreasure(1470, 664); // where the map has a cross
        room.AddPerch(2200, 640);
        cave.AddCaveTreasure();

        room.Person(SkullIslanders.Scout, 622, 730).Holds(Pictures.ShipDeck.Spyglass, Stuff.Metal, high: 30);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 548, 744, high: 52).Bouncy();
        Piece stool = room.Stand("Barrel", 1990, 712, shadow: 50).Layers(Pictures.ShipDeck.Barrel).Answers(Sounds.Tap.Wood);
        stool.Seat(0, -104).Person(SkullIslanders.OldPirate)
            .Holds(Toy.Loose(Icons.Accordion, Stuff.Plastic, high: 44).Says(Sounds.Play.Accordion));
        AddQuarrel(room, 288, 738);
        AddRations(room, 946, 724);
        AddDigging(room, 1366, 732);
        AddHats(room, 1836, 700);
        AddSunbathing(room, 2970, 724);
    }

    /// <summary>A crab is in the parrot's way, and neither gives in.</summary>
    private static void AddQuarrel(Stage room, float x, float y)
    {
        room.Toy(Icons.Crab, Stuff.Plastic, x, y, high: 50).Tapped.Hops(height: 6, sideways: 60, seconds: 0.9f);
        room.Toy(Icons.Parrot, Stuff.Plush, x + 62, y - 6, high: 78).Says(Sounds.Bay.Parrot).Tapped.Hops(height: 30);
    }

    /// <summary>For whoever follows the map.</summary>
    private static void AddRations(Stage room, float x, float y)
    {
        room.AddProvisions("Rations", x, y, (Icons.Coconut, 40), (Icons.Banana, 46), (Icons.Mango, 42));
        room.Toy(Icons.Compass, Stuff.Metal, x - 58, y + 12, high: 46).Tapped.Spins(turns: 2);
        room.Toy(TreasureMapRolled, Stuff.Paper, x + 66, y + 10).Leaning(14).Tapped.Spins();
    }

    /// <summary>The smallest has understood the map, and has brought the right tools.</summary>
    private static void AddDigging(Stage room, float x, float y)
    {
        room.Person(SkullIslanders.SandBaby, x, y);
        room.SandBucket(x + 64, y + 8).Says(Sounds.Playground.Dig);
        room.Toy(Pictures.Garden.SandSpade, Stuff.Plastic, x + 108, y).Leaning(18).Says(Sounds.Playground.Dig);
        room.Toy(Icons.OldKey, Stuff.Metal, x + 30, y + 14, high: 40).Tapped.Spins();
    }

    /// <summary>The old pirate has worn them all.</summary>
    private static void AddHats(Stage room, float x, float y)
    {
        Holder chest = room.AddSeaChest(x, y, isOpen: true);
        chest.Clothing(PirateHats.Captain, -30);
        chest.Clothing(PirateHats.Red, 40);
        room.Toy(Icons.Drum, Stuff.Wood, x + 88, y + 42, high: 62).Says(Sounds.Play.Drum);
    }

    private static void AddSunbathing(Stage room, float x, float y)
    {
        room.SunLounger(x, y);
        room.Toy(CoconutDrink, Stuff.Glass, x - 96, y + 12, high: 66).Holds(Drinks.Milk);
        room.Food(Sandwich, x - 46, y + 20);
        room.Toy(StarfishCoral, Stuff.Plush, x + 130, y + 14, high: 50).Tapped.Spins();
        room.Toy(ShellSpiral, Stuff.Stone, x + 170, y + 8, high: 40).Says(Sounds.Water.Bubbles);
    }

    private static void AddPalms(this Stage room)
    {
        AddPalm(PalmLarge, PalmLargeSnow, 720, crownX: 120, crownY: -470);
        AddPalm(PalmSmall, PalmSmallSnow, 2300, crownX: -50, crownY: -330);
        room.Stand("Pennants", 1756, 262).AtDepth(592).Layers(Pennants).Answers(Sounds.Tap.Rustle);

        void AddPalm(Picture picture, Picture snow, float x, float crownX, float crownY) =>
            room.Stand("Palm", x, 590, shadow: 40).Layers(picture).SnowCovers(snow).TouchArea(crownX, crownY, 280, 170)
                .Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, crownX, crownY + 30);
    }

    private static void AddTreasureMap(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Map stand", x, y, shadow: 70).Layers(MapStand);
        stand.Thing("Map", 0, -157).Layers(TreasureMap).Pressed().Wobbles().Sounds(Sounds.House.Page).Puffs(Puff.Sparkles, 40, 10);
    }

    private static void AddPerch(this Stage room, float x, float y)
    {
        Piece perch = room.Stand("Perch", x, y, shadow: 150).Layers(Pictures.PirateBay.Perch);
        foreach (int place in (int[])[0, 1, 2])
        {
            Picture[] poses = [ParrotViolet1, ParrotViolet2, ParrotViolet3];
            Piece parrot = perch.Thing($"Parrot {place}", (place - 1) * 100, -4), bird = parrot.Put(poses[0]).Scaled(0.6f);
            parrot.Pressed().Cycles(bird, poses[1], poses[2], poses[0]).Sounds(Sounds.Bay.Parrot).Hops(height: 16);
        }
    }

    private static void AddCaveTreasure(this Surface cave)
    {
        cave.Toy(Icons.Cat, Stuff.Plush, -60, high: 78).Says(Sounds.Animal.Cat).Tapped.Hops(height: 14);
        cave.Clothing(BallClothes.PrincesCrown, 4).Tapped.Puffs(Puff.Sparkles);
        cave.Toy(Icons.GemStone, Stuff.Glass, 56, high: 40).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -20);
        cave.Toy(Icons.Coin, Stuff.LightMetal, 96, high: 32).Coin().Tapped.Spins();
    }
}
