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
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class SeaBedToys
{
    public static void AddSeaToys(this Stage room)
    {
        Holder cradle = AddClam(room, 880, 736, ClamRoseClosed, ClamRoseOpenBack, ClamRoseOpenFront, isOpen: true).Seat;
        cradle.AddPerson(SeaBedPeople.Guppy);
        Holder shell = AddClam(room, 4130, 738, ClamSeaClosed, ClamSeaOpenBack, ClamSeaOpenFront, isOpen: false).Inside;
        Toy pearl = shell.AddToy(BigPearl, Stuff.Glass, -46).SoundsWhenTapped(Sounds.Magic.Sparkle);
        pearl.Tapped.Puffs(Puff.Sparkles, 0, -40);
        Toy crab = shell.AddToy(Crab1, Stuff.Plush, 36, height: 40).SoundsWhenTapped(Sounds.Voice.Baby.Giggle).BehavesLikeAnimal();
        crab.Tapped.Hops();

        room.AddSunkenChest(2366, 736);
        AddGold(room, 1160, 742);
        AddTable(room, 1890, 738);
        AddTreasures(room);
        AddThingsOnTheSand(room);
    }

    /// <summary>Adds a clam that opens at a touch, with room for three things and a child in it.</summary>
    /// <returns>The holder for things, and the seat for the child.</returns>
    private static (Holder Inside, Holder Seat) AddClam(
        Stage room, float x, float y, Picture closed, Picture back, Picture front, bool isOpen)
    {
        Piece clam = room.AddFurniture("Clam", x, y, shadowRadius: 90);
        Piece shut = clam.Put(closed);
        Piece open = clam.AddGroup("Open").Layers(back);
        Holder inside = open.AddContainer(0, -28, width: 160).Capacity(3);
        Holder seat = open.AddHidingPlace(0, -40).ForChildren();
        Piece lid = open.Put(front);
        Switch opened = clam.AddSwitch(isOpen).FlippedBy(shut, lid).OpenedByKey(shut).Opens(shut, open, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Bubbles, 0, -90).Puffs(Puff.Sparkles, 0, -80);
        return (inside, seat);
    }

    /// <summary>Adds a heap of gold, out of which a goldfish peeks at a touch.</summary>
    private static void AddGold(Stage room, float x, float y)
    {
        Piece heap = room.AddFurniture("Gold", x, y, shadowRadius: 90);
        Piece goldfish = heap.Put(FishGoldfish, 0, -30);

        // The four positions are those of the crown and the gems in the picture.
        heap.AddGold(GoldHeap, GoldHeapWithoutCrown, crown: (-2, -82), red: (-30, -32), blue: (32, -21), green: (2, -28))
            .Puffs(Puff.Sparkles, 0, -60).Peeks(goldfish, 0, -90);
    }

    /// <summary>Adds a table made of coral with food on it, and a sponge as its stool.</summary>
    private static void AddTable(Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Coral table", x, y, shadowRadius: 60).Layers(CoralTable).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -112, right: 112, y: -100);
        top.AddToy(Icons.TeacupWithoutHandle, Stuff.China, -76, height: 30).Holds(Drinks.Tea);
        top.AddToy(Foods.Strawberry, -16);
        top.AddToy(Foods.Shrimp, 34);
        top.AddToy(Foods.Sushi, 84);

        Piece stool = room.AddFurniture("Sponge stool", x + 190, y - 2, shadowRadius: 50).Layers(SpongeStool)
            .WobblesWhenPressed(Sounds.Tap.Cushion);
        stool.AddChair(0, -80);
    }

    private static void AddTreasures(Stage room)
    {
        room.AddToy(PearlNecklace, Stuff.Glass, 1282, 744).WornRoundTheNeck(width: 60).SoundsWhenTapped(Sounds.Tap.Rattle);
        room.AddToy(SeaCrown, Stuff.Metal, 1366, 738).SoundsWhenTapped(Sounds.Magic.Sparkle).WornOnHair(width: 124);

        Color blue = Palette.Rainbow[4];
        Toy wand = room.AddToy(StarfishWand, Stuff.Wood, 1462, 742).SoundsWhenTapped(Sounds.Magic.Appear);
        wand.Enchants(SpecialSeeds.SpecialEffects.tinting, blue).Tapped.Puffs(Puff.Sparkles, 0, -90);

        room.AddToy(CoralComb, Stuff.Plastic, 2324, 748).Combs(); // beside the sunken chest
        room.AddToy(SeaFinds.BottleLetter, 3868, 742);
    }

    private static void AddThingsOnTheSand(Stage room)
    {
        AddSandcastleTools(room, 292, 742);
        AddDiversThings(room, 664, 742);
        AddCuddlySeaAnimals(room, 3130, 738);
        room.AddToy(ShellHarp, Stuff.Wood, 2560, 738)
            .SoundsWhenTapped(Sounds.Fairy.First, Sounds.Fairy.Third, Sounds.Fairy.Fifth).PlayedWhenGiven();
    }

    private static void AddSandcastleTools(Stage room, float x, float y)
    {
        room.AddToy(Sandpits.Spade, x - 32, y);
        room.AddToy(Buckets.SandBucket, x + 14, y - 6).SoundsWhenTapped(Sounds.Tap.Rattle).Tapped.Hops(height: 22);
        room.AddToy(SeaFinds.PinkShell, x + 54, y + 4);
    }

    /// <summary>Adds a diving mask and a camera, and a toy seal to take pictures of.</summary>
    private static void AddDiversThings(Stage room, float x, float y)
    {
        room.AddClothing(Clothes.DivingMask, x - 62, y);
        room.AddToy(HouseholdThings.Camera, x + 8, y + 4);
        room.AddToy(CuddlyToys.Seal, x + 96, y - 6);
    }

    /// <summary>Adds a toy octopus, a toy dolphin and a shell.</summary>
    private static void AddCuddlySeaAnimals(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Octopus, x, y - 12);
        room.AddToy(SeaFinds.OrangeShell, x + 104, y + 6);
        room.AddToy(CuddlyToys.Dolphin, x + 52, y + 2);
    }
}
