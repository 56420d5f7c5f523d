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
        room.AddHut("Coral hut", 430, 612, HutCoralBack, HutCoralFront, HutCoralDoor).Person(SkullIslanders.Hostess);
        room.AddHidingHut(SkullIslanders.Hider, 1640, 610);
        room.AddTreasureMap(800, 700);
        room.AddBuriedTreasure(1470, 664); // where the map has a cross
        room.AddPerch(2200, 640);
        room.AddCaveTreasure(cave);

        room.Person(SkullIslanders.Scout, 640, 738).Holds(Pictures.ShipDeck.Spyglass, Stuff.Metal, high: 30);
        room.Person(SkullIslanders.SandBaby, 1330, 736);
        Piece stool = room.Stand("Barrel", 1990, 712, shadow: 50).Layers(Pictures.ShipDeck.Barrel).Answers(Sounds.Tap.Wood);
        stool.Seat(0, -104).Person(SkullIslanders.OldPirate)
            .Holds(Toy.Loose(Icons.Accordion, Stuff.Plastic, high: 44).Says(Sounds.Play.Accordion));
        room.SunLounger(2970, 732);
        room.AddWhatLiesOnTheSand();
    }

    private static void AddWhatLiesOnTheSand(this Stage room)
    {
        room.Toy(Icons.Crab, Stuff.Plastic, 300, 730, high: 44).Tapped.Hops(height: 6, sideways: 60, seconds: 0.9f);
        room.Toy(Icons.Parrot, Stuff.Plush, 390, 728, high: 64).Says(Sounds.Bay.Parrot).Tapped.Hops(height: 30);
        room.Food(Icons.Coconut, 720, 742, high: 34);
        room.Food(Icons.Banana, 930, 738, high: 42);
        room.Food(Icons.Mango, 986, 746, high: 38);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1030, 736, high: 46).Bouncy();
        room.Toy(Icons.Compass, Stuff.Metal, 1090, 746, high: 42).Tapped.Spins(turns: 2);
        room.Toy(ShellSpiral, Stuff.Stone, 1150, 738, high: 36).Says(Sounds.Water.Bubbles);
        room.Toy(CoconutDrink, Stuff.Glass, 1210, 746, high: 58).Says(Sounds.Food.Slurp);
        room.Toy(Icons.Bucket, Stuff.Plastic, 1270, 740, high: 52);
        room.Toy(Icons.OldKey, Stuff.Metal, 1424, 744, high: 36).Tapped.Spins();
        room.Food(Icons.Watermelon, 1486, 748, high: 46);
        room.Toy(StarfishCoral, Stuff.Plush, 1560, 744, high: 46).Tapped.Spins();
        room.Toy(StarfishViolet, Stuff.Plush, 1900, 744, high: 44).Tapped.Spins();
        room.Food(Sandwich, 2070, 752);
        room.Toy(Icons.Kite, Stuff.Cloth, 2130, 748, high: 66).Tapped.Swings();
        room.Toy(Icons.Drum, Stuff.Wood, 2220, 746, high: 46).Says(Sounds.Play.Drum);
        room.Clothing(PirateHats.Red, 2550, 750);
        room.Clothing(PirateHats.Captain, 2650, 746);
        room.Toy(SandBucketFront, Stuff.Plastic, 2740, 746).Says(Sounds.Playground.Dig);
        room.Toy(TreasureMapRolled, Stuff.Paper, 880, 748).Tapped.Spins();
        room.Toy(Icons.Hedgehog, Stuff.Plush, 1840, 742, high: 42).Tapped.Hops(height: 16);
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

    private static Holder AddHut(this Stage room, string name, float x, float y, Picture back, Picture front, Picture door)
    {
        Piece hut = room.Stand(name, x, y, shadow: 170).Layers(back);
        hut.AtNight().Shows(hut.Light(0, -216, size: 0.5f));
        Holder inside = hut.Footing(0, -6);
        hut.Put(front);
        hut.SnowCovers(HutSnow);
        Piece shut = hut.Put(door), ajar = hut.Thing("Door frame");
        ajar.TouchArea(118, -150, 70, 200);
        hut.Switch().FlippedBy(shut, ajar).Clatters(DoorSounds.Cupboard).Hides(ajar).Shows(shut);
        return inside;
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

    private static void AddCaveTreasure(this Stage room, Surface cave)
    {
        cave.Toy(Icons.Cat, Stuff.Plush, -60, high: 78).Says(Sounds.Animal.Cat).Tapped.Hops(height: 14);
        cave.Toy(Icons.Crown, Stuff.Metal, 10, high: 44).Tagged(SocketTagValues.CHARACTER_HAT).Tapped.Puffs(Puff.Sparkles);
        cave.Toy(Icons.GemStone, Stuff.Glass, 56, high: 40).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -20);
        cave.Toy(Icons.Coin, Stuff.LightMetal, 96, high: 32).Says(Sounds.Shop.Coins).Tapped.Spins();
    }
}
