using Content.Household;
using Content.Toys;
using static Content.Clothes;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The clothes to try on in the shop: on mannequins, on a rail, on shelves and on a coat rack.</summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class ShopClothes
{
    // Pixels.
    private const float HANGER_SPACING = 104;
    private const int COAT_HOOKS = 5;
    private const float FIRST_COAT_HOOK_X = -143;
    private const float COAT_HOOK_SPACING = 76;
    private const float SHOE_SPACING = 50;

    /// <summary>Adds a large mannequin and a small one, which takes no trousers.</summary>
    public static void AddMannequins(this Stage room, float x)
    {
        room.AddMannequin(BodyKind.Woman, x, 668, Dress.In(0x58b7cf), StrawHat);
        CharacterMannequin small = room.AddMannequin(BodyKind.Girl, x + 140, 712, Tee.In(0xf8749f));
        small.acceptOutfitPants = false;
    }

    public static void AddHatShelves(this Stage room, float x)
    {
        room.AddHatShelf(x, 130, WoollyHat, Cap);
        room.AddHatShelf(x + 320, 130, CookHat, RainHat);

        Surface glasses = room.AddWallShelf(x - 90, 260);
        glasses.AddClothing(RoundGlasses, -62);
        glasses.AddClothing(SquareGlasses, 62);
    }

    /// <summary>Adds a rail with many garments, of which three are seen at a time. Two arrows slide the others into view.</summary>
    public static void AddClothesRail(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Clothes rail", x, y, shadowRadius: 170);
        stand.Put(ClothesRail).WobblesWhenPressed(Sounds.Tap.Metal);

        var rail = new Rail(stand, -HANGER_SPACING, -238, inView: 3, spacing: HANGER_SPACING);
        Piece back = stand.Put(Pictures.Bedroom.ArrowLeft, -120, -296).Scaled(0.8f);
        Piece on = stand.Put(Pictures.Bedroom.ArrowRight, 120, -296).Scaled(0.8f);
        rail.MovedByArrows(back, on);

        Garment[] garments =
        [
            Dress.In(0xf2795f), Pullover.In(0x5cb4d6), Dress.In(0x8d7fd6), Skirt, Dungarees, Tee.In(0xffd53f), Jeans.In(0x7fb4ee),
            MaternityDress, CookJacket, CookTrousers, StripedSuit.In(0x8fd36a),
            Tee.In(0x6fbf5a).AsPreview(), // hides what somebody wears, instead of taking its place
        ];
        foreach (Garment garment in garments) rail.AddHook().AddClothing(garment);
    }

    /// <summary>Adds a shelf with folded pullovers and T-shirts.</summary>
    public static void AddClothesShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.AddFurniture("Clothes shelf", x, y, shadowRadius: 125);
        shelf.Put(ClothesShelf).WobblesWhenPressed(Sounds.Tap.Wood);

        // Each picture shows folded clothes of this colour.
        (Picture Look, int Color) blue = (FoldedClothes1, 0x5cb4d6);
        (Picture Look, int Color) pink = (FoldedClothes2, 0xf58fae);
        (Picture Look, int Color) teal = (FoldedClothes3, 0x2fb3ae);
        AddBoard(-182, pullover: blue, tee: pink);
        AddBoard(-100, pullover: pink, tee: teal);
        AddBoard(-18, pullover: teal, tee: blue);

        Surface top = shelf.AddShelf(left: -122, right: 122, y: -268);
        top.AddClothing(Sunglasses, -56);
        top.AddToy(Bags.Backpack, 66);

        void AddBoard(float boardY, (Picture Look, int Color) pullover, (Picture Look, int Color) tee)
        {
            Surface board = shelf.AddShelf(left: -110, right: 110, boardY);
            board.AddClothing(Pullover.In(pullover.Color) with { Folded = pullover.Look }, -56);
            board.AddClothing(Tee.In(tee.Color) with { Folded = tee.Look }, 56);
        }
    }

    /// <summary>Adds a coat rack. A coat that is let go anywhere on it hangs on the nearest free hook.</summary>
    public static void AddCoatRack(this Stage room, float x, float y)
    {
        Piece rack = room.AddGroup("Coat rack", x, y);
        rack.Put(CoatRack).WobblesWhenPressed(Sounds.Bell.Jingle);

        Piece row = rack.AddGroup("Hooks");
        Zone anywhere = Holder.AddZone<ZoneSocketDistributor>(row, Board.Box(0, 70, width: 420, height: 240));
        var hooks = new Holder[COAT_HOOKS];
        for (int i = 0; i < COAT_HOOKS; i++) hooks[i] = row.AddHook(FIRST_COAT_HOOK_X + i * COAT_HOOK_SPACING, 26, shared: anywhere);

        hooks[0].AddClothing(Raincoat);
        hooks[1].AddClothing(Scarf);
        hooks[2].AddToy(Bags.Handbag).Inside.AddCoin();
        hooks[4].AddClothing(Apron);
    }

    /// <summary>
    /// Adds a shelf with pairs of shoes and mittens, and beside it a helmet and a stool to sit on while one tries them on.
    /// </summary>
    public static void AddShoeShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.AddFurniture("Shoe shelf", x, y, shadowRadius: 125);
        shelf.Put(ShoeShelf).WobblesWhenPressed(Sounds.Tap.Wood);

        Surface top = shelf.AddShelf(left: -112, right: 112, y: -110);
        Surface middle = shelf.AddShelf(left: -112, right: 112, y: -64);
        Surface low = shelf.AddShelf(left: -112, right: 112, y: -18);
        top.AddPair(RainBoots, -56);
        top.AddPair(Mittens, 56);
        middle.AddPair(PartyShoes, -56);
        middle.AddPair(Sandals, 56);
        low.AddPair(Sneakers, 0);

        room.AddStool(x - 170, y + 110); // before the mirror
        room.AddClothing(Helmet, x - 244, y + 128);
    }

    private static void AddHatShelf(this Stage room, float x, float y, Accessory left, Accessory right)
    {
        Surface shelf = room.AddWallShelf(x, y);
        shelf.AddClothing(left, -78);
        shelf.AddClothing(right, 54);
    }

    private static void AddPair(this Surface shelf, Pair pair, float x)
    {
        shelf.AddClothing(pair.Right, x - SHOE_SPACING / 2);
        shelf.AddClothing(pair.Left, x + SHOE_SPACING / 2);
    }
}
