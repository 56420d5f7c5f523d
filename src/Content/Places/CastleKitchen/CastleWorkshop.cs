using Content.Beauty;
using Content.Castle;
using Content.Household;
using Content.Toys;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Pictures.CastleKitchen;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content;

/// <summary>The corner of the castle's kitchen where dolls are sewn, from x = 2800 on.</summary>
/// <remarks>Positions are pixels from the upper left corner of the kitchen; those of parts count from their furniture.</remarks>
internal static class CastleWorkshop
{
    private static readonly CastMember _nell =
        new("Nell", Girl, Peach, Bob, Black, Dress.In(0xa98be8), PartyShoes, RoundGlasses) { Mood = Smile };
    private static readonly CastMember _rosalind =
        new("Rosalind", Woman, Porcelain, Bun, Black, Skirt.In(0x5c6fb5), Pullover.In(0xff8fae), Apron.In(0xfff3df), PartyShoes)
        { Mood = Laugh };

    public static void AddDollWorkshop(this Stage room)
    {
        room.AddSewingMachine(3050, 640);
        room.AddFabrics();
        room.AddDolls();
        room.AddDressmakers();
        room.AddSewingBasket();
        room.AddGroup("Window sill", CastleKitchen.WORKSHOP_WINDOW_X, CastleKitchen.SILL_Y + 2).AddShelf(left: -90, right: 90, y: 0);
    }

    /// <summary>Adds a shelf of fabrics, and a board with a roll of thread in each colour.</summary>
    private static void AddFabrics(this Stage room)
    {
        Piece shelf = room.AddFurniture("Fabric shelf", 3440, 610, shadowRadius: 160);
        shelf.Put(FabricShelf).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface low = shelf.AddShelf(left: -130, right: 130, y: -18);
        Surface high = shelf.AddShelf(left: -130, right: 130, y: -86);
        Surface top = shelf.AddShelf(left: -140, right: 140, y: -154);
        low.AddToy(SewingMachines.Fabric(pattern: 0), -64);
        low.AddToy(SewingMachines.Fabric(pattern: 1), 64);
        high.AddToy(SewingMachines.Fabric(pattern: 2), -64);
        high.AddToy(SewingMachines.Fabric(pattern: 3), 64);
        top.AddToy(Cosmetics.Scissors, -66);
        top.AddToy(Playthings.Yarn, 70);

        Piece board = room.AddGroup("Thread board", 3436, 330);
        board.Put(ThreadBoard).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface pins = board.AddShelf(left: -110, right: 110, y: 6);
        pins.AddToy(SewingMachines.Roll(color: 0), -78);
        pins.AddToy(SewingMachines.Roll(color: 1), -26);
        pins.AddToy(SewingMachines.Roll(color: 2), 26);
        pins.AddToy(SewingMachines.Roll(color: 3), 78);
    }

    /// <summary>Adds two shelves of dolls, with a doll of each pattern on either. No two dolls are alike.</summary>
    private static void AddDolls(this Stage room)
    {
        room.AddDollShelf(3820, 176, colors: [0, 3, 2, 1]);
        room.AddDollShelf(3820, 344, colors: [1, 0, 3, 2]);
    }

    /// <summary>Adds a shelf with a row of dolls. The first one is sewn of the first pattern of fabric, and so on.</summary>
    /// <param name="colors">The colour of each doll's thread: see <see cref="SewingMachines.Doll"/>.</param>
    private static void AddDollShelf(this Stage room, float x, float y, int[] colors)
    {
        const float FIRST_DOLL_X = -186;
        const float DOLL_SPACING = 124;

        Piece shelf = room.AddGroup("Doll shelf", x, y);
        shelf.Put(DollShelf).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface board = shelf.AddShelf(left: -240, right: 240, y: -8);
        foreach ((int pattern, int color) in colors.Index())
            board.AddToy(SewingMachines.Doll(pattern, color), FIRST_DOLL_X + pattern * DOLL_SPACING);
    }

    private static void AddDressmakers(this Stage room)
    {
        room.AddMannequin(Girl, 3664, 634, Skirt.In(0xa98be8));

        Piece stool = room.AddFurniture("Stool", 3985, 638, shadowRadius: 50);
        stool.Put(Stool).WobblesWhenPressed(Sounds.Tap.Wood);
        stool.AddChair(0, -82).AddPerson(_nell).Holds(HouseholdThings.Thread);
        room.AddPerson(_rosalind, 3800, 728);
    }

    /// <summary>Adds a basket of wool and socks, and a teddy bear between a hat and a bow.</summary>
    private static void AddSewingBasket(this Stage room)
    {
        room.AddToy(CuddlyToys.TeddyBear, 3360, 722);
        room.AddClothing(Clothes.StrawHat, 3478, 734);
        room.AddClothing(Clothes.Bow, 3282, 742);
        Holder basket = room.AddToy(Baskets.Laundry, 2910, 736).Named("Sewing basket").Inside;
        basket.AddClothing(Clothes.Socks, -26);
        basket.AddToy(Playthings.Yarn, 24);
        room.AddToy(Icons.SafetyPin, Stuff.Metal, 2992, 744, height: 36).Turned(degrees: 24);
    }
}
