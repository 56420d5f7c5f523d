using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>The toys and treasures on the sand at the bottom of the sea, two clams that can be opened, and a coral table.</summary>
/// <remarks>
/// Positions are pixels to the right and down: those of furniture count from the upper left corner of the place, and those on the furniture
/// from its own position. Parts are placed to fit the furniture's pictures, and drawn in the order in which they are added.
/// </remarks>
internal static class SeaBedToys
{
    public static void AddSeaToys(this Stage room)
    {
        Holder cradle = AddClam(room, 880, 736, ClamRoseClosed, ClamRoseOpenBack, ClamRoseOpenFront, isOpen: true).Seat;
        cradle.Person(SeaBedPeople.Guppy);
        Holder shell = AddClam(room, 4130, 738, ClamSeaClosed, ClamSeaOpenBack, ClamSeaOpenFront, isOpen: false).Inside;
        shell.Toy(BigPearl, Stuff.Glass, -46).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
        shell.Toy(Crab1, Stuff.Plush, 36, height: 40).Says(Sounds.Voice.Baby.Giggle).Alive().Tapped.Hops();
        room.AddSunkenChest(2366, 736);
        AddGold(room, 1160, 742);
        AddTable(room, 1890, 738);
        AddTreasures(room);
        AddThingsOnTheSand(room);
    }

    /// <summary>Adds a clam that opens at a touch, with room for three things and a child in it.</summary>
    private static (Holder Inside, Holder Seat) AddClam(
        Stage room, float x, float y, Picture closed, Picture back, Picture front, bool isOpen)
    {
        Piece clam = room.Stand("Clam", x, y, shadow: 90);
        Piece shut = clam.Put(closed);
        Piece open = clam.Thing("Open").Layers(back);
        Holder inside = open.Container(0, -28, width: 160).Capacity(3);
        Holder seat = open.HidingPlace(0, -40).ForChildren();
        Piece lid = open.Put(front);
        Switch opened = clam.Switch(isOpen).FlippedBy(shut, lid).Locked(shut).Opens(shut, open, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Bubbles, 0, -90).Puffs(Puff.Sparkles, 0, -80);
        return (inside, seat);
    }

    /// <summary>Adds a heap of gold, out of which a goldfish peeks at a touch.</summary>
    private static void AddGold(Stage room, float x, float y)
    {
        Piece heap = room.Stand("Gold", x, y, shadow: 90);
        Piece goldfish = heap.Put(FishGoldfish, 0, -30);
        heap.AddGold(GoldHeap, GoldHeapWithoutCrown, crown: (-2, -82), red: (-30, -32), blue: (32, -21), green: (2, -28))
            .Puffs(Puff.Sparkles, 0, -60).Peeks(goldfish, 0, -90);
    }

    private static void AddTable(Stage room, float x, float y)
    {
        Piece table = room.Stand("Coral table", x, y, shadow: 60).Layers(CoralTable).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(left: -112, right: 112, y: -100);
        top.Toy(Icons.TeacupWithoutHandle, Stuff.China, -76, height: 30).Holds(Drinks.Tea);
        top.Toy(Foods.Strawberry, -16);
        top.Toy(Foods.Shrimp, 34);
        top.Toy(Foods.Sushi, 84);

        Piece stool = room.Stand("Sponge stool", x + 190, y - 2, shadow: 50).Layers(SpongeStool).Answers(Sounds.Tap.Cushion);
        stool.Chair(0, -80);
    }

    private static void AddTreasures(Stage room)
    {
        room.Toy(PearlNecklace, Stuff.Glass, 1282, 744).WornRoundTheNeck(width: 60).Says(Sounds.Tap.Rattle);
        room.Toy(SeaCrown, Stuff.Metal, 1366, 738).Says(Sounds.Magic.Sparkle).WornOnHair(width: 124);
        room.Toy(StarfishWand, Stuff.Wood, 1462, 742).Says(Sounds.Magic.Appear)
            .Enchants(SpecialSeeds.SpecialEffects.tinting, Palette.Rainbow[4]).Tapped.Puffs(Puff.Sparkles, 0, -90);
        room.Toy(CoralComb, Stuff.Plastic, 2324, 748).Combs(); // beside the sunken chest
        room.Toy(SeaFinds.BottleLetter, 3868, 742);
    }

    private static void AddThingsOnTheSand(Stage room)
    {
        AddSandcastleTools(room, 292, 742);
        AddDiversThings(room, 664, 742);
        AddCuddlySeaAnimals(room, 3130, 738);
        room.Toy(ShellHarp, Stuff.Wood, 2560, 738)
            .Says(Sounds.Fairy.First, Sounds.Fairy.Third, Sounds.Fairy.Fifth).PlayedWhenGiven();
    }

    private static void AddSandcastleTools(Stage room, float x, float y)
    {
        room.Toy(Sandpits.Spade, x - 32, y);
        room.Toy(Buckets.SandBucket, x + 14, y - 6).Says(Sounds.Tap.Rattle).Tapped.Hops(height: 22);
        room.Toy(SeaFinds.PinkShell, x + 54, y + 4);
    }

    /// <summary>Adds a diving mask and a camera, and a toy seal to take pictures of.</summary>
    private static void AddDiversThings(Stage room, float x, float y)
    {
        room.Clothing(Clothes.DivingMask, x - 62, y);
        room.Toy(HouseholdThings.Camera, x + 8, y + 4);
        room.Toy(CuddlyToys.Seal, x + 96, y - 6);
    }

    /// <summary>Adds a toy octopus and a toy dolphin before the shell bed.</summary>
    private static void AddCuddlySeaAnimals(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Octopus, x, y - 12);
        room.Toy(SeaFinds.OrangeShell, x + 104, y + 6);
        room.Toy(CuddlyToys.Dolphin, x + 52, y + 2);
    }
}
