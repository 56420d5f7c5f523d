using Content.Beauty;
using Content.Household;
using Content.Music;
using static Content.Clothes;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>
/// The clothes in the wardrobe, in the chest of drawers, in the hat cupboard, and on the rail and the hooks beside a screen.
/// </summary>
internal static class BedroomWardrobe
{
    private const float HANGER_SPACING = 102;
    private const float HIP_HEIGHT_BEHIND_SCREEN = 170; // so high that even a baby looks over the screen

    private static readonly Garment _shirts = Tee.In(0x5cb4d6) with { Folded = Pictures.Shop.FoldedClothes1 };

    // What hangs on the wardrobe's rail, from left to right. Three outfits are seen at a time.
    private static Garment[] Outfits =>
    [
        Dress.In(0xf8564f), Pullover, Dress.In(0xffb02e), PyjamaTop.In(0xf8749f), PyjamaTrousers.In(0xf8749f), Tee, Jeans, Skirt,
        PirateShirt, PirateTrousers,
    ];

    /// <summary>Adds the wardrobe: hats on a board, clothes on a rail that two arrows move on, and room to hide behind them.</summary>
    public static void AddWardrobe(this Stage room, float x, float y)
    {
        Piece wardrobe = room.AddFurniture("Wardrobe", x, y, shadowRadius: 180);
        wardrobe.AddGroup("Top").TouchArea(0, -440, width: 340, height: 64).Pressed().Wobbles(wardrobe).Sounds(Sounds.Door.Knock);
        Piece open = AddWardrobeDoors(wardrobe);

        Surface hats = open.AddShelf(left: -154, right: 154, y: -340);
        hats.AddClothing(Crown, -92);
        hats.AddClothing(Cap, 44);

        Rail rail = new Rail(open, -HANGER_SPACING, -302, inView: 3, HANGER_SPACING)
            .MovedByArrows(wardrobe.Put(ArrowLeft, -110, -60), wardrobe.Put(ArrowRight, 110, -60));
        foreach (Garment outfit in Outfits) rail.AddHook().AddClothing(outfit);
        open.AddHidingPlace(0, -126, width: 280, bottom: -112);
        wardrobe.AddShelf(left: -150, right: 150, y: -446); // on top of it
        wardrobe.AddShelf(left: -54, right: 54, y: -28).AddClothing(Slippers);
    }

    /// <summary>Adds the doors, which a touch opens and shuts. They are open at first.</summary>
    /// <returns>The open wardrobe. What is added to it is seen only while the doors are open.</returns>
    private static Piece AddWardrobeDoors(Piece wardrobe)
    {
        Piece shut = wardrobe.Put(WardrobeClosed).TouchArea(0, -258, width: 316, height: 292);
        Piece open = wardrobe.AddGroup("Open").Layers(WardrobeOpen);
        Piece left = open.AddGroup("Left door").TouchArea(-192, -257, width: 60, height: 320);
        Piece right = open.AddGroup("Right door").TouchArea(192, -257, width: 60, height: 320);
        wardrobe.AddSwitch(isOn: true).FlippedBy(shut, left, right).Hides(shut).Shows(open).PlaysDoorSounds(DoorSounds.Cupboard);
        return open;
    }

    /// <summary>Adds a chest of four drawers. When one opens, the one above or below it shuts.</summary>
    public static void AddChestOfDrawers(this Stage room, float x, float y)
    {
        Piece chest = room.AddFurniture("Chest of drawers", x, y, shadowRadius: 130).Layers(Chest).WobblesWhenPressed(Sounds.Tap.Wood);
        Switch mittens = chest.AddDrawer(DrawerMittenClosed, DrawerMittenOpenFront, -57, -28, Glove);
        Switch socks = chest.AddDrawer(DrawerSockClosed, DrawerSockOpenFront, 57, -28, Socks, isOpen: true);
        chest.AddDrawer(DrawerHatClosed, DrawerHatOpenFront, -57, -104, PartyHat).NeverOpenTogetherWith(mittens);
        chest.AddDrawer(DrawerShirtClosed, DrawerShirtOpenFront, 57, -104, _shirts).NeverOpenTogetherWith(socks);

        Surface top = chest.AddShelf(left: -130, right: 130, y: -202);
        top.AddMusicBox(-62);
        top.AddToy(Cosmetics.HairDryer, 60);
    }

    public static void AddDressingUpCorner(this Stage room, float x, float y)
    {
        AddScreen(room, x, y + 14);
        AddSuitRail(room, x + 310, y + 6);
        AddHooks(room, x + 680, 190);
    }

    public static void AddHats(this Stage room, float x, float y)
    {
        (Holder inside, Surface top) = room.AddHatCupboard(x, y);
        inside.AddClothing(CatEars);
        top.AddClothing(PirateHat, -90);
        top.AddClothing(Headphones, 96);
        top.AddClothing(Eyepatch, 4);
    }

    /// <summary>Adds a screen behind which somebody changes clothes.</summary>
    private static void AddScreen(Stage room, float x, float y)
    {
        Piece screen = room.AddFurniture("Screen", x, y, shadowRadius: 130);
        Piece hips = screen.AddGroup("Behind", 0, -HIP_HEIGHT_BEHIND_SCREEN);
        new Holder(hips, Board.Box(0, 0, width: 230, height: 250), SocketTagValues.AREA_CHARACTER_STANDING)
            .RequiresExactAim().ReceivesWithSound(Sounds.Tap.Rustle);
        screen.Put(Pictures.Bedroom.Screen).WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    private static void AddSuitRail(Stage room, float x, float y)
    {
        Piece rail = room.AddFurniture("Rail", x, y, shadowRadius: 150).Layers(Pictures.Bedroom.Rail).WobblesWhenPressed(Sounds.Tap.Metal);
        rail.AddHook(-90, -228).AddClothing(BearSuit.In(0xf6c65f));
        rail.AddHook(0, -228).AddClothing(StripedSuit.In(0x8d65c5));
        rail.AddHook(90, -228).AddClothing(DuckSuit);
    }

    private static void AddHooks(Stage room, float x, float y)
    {
        Piece hooks = room.AddGroup("Hooks", x, y).Layers(Pictures.LivingRoom.HookRail).WobblesWhenPressed(Sounds.Tap.Rattle);
        hooks.AddHook(-112, 20).AddClothing(Hood);
        hooks.AddHook(-52, 20);
        hooks.AddHook(8, 20).AddClothing(Medal).SoundsWhenTapped(Sounds.Magic.Success);
        hooks.AddHook(68, 20);
        hooks.AddHook(128, 20).AddClothing(Headscarf);
    }

    /// <summary>Adds a drawer whose front shows what it contains.</summary>
    private static Switch AddDrawer(
        this Piece chest, Picture shut, Picture front, float x, float y, Wearable content, bool isOpen = false) =>
        chest.AddDrawer(shut, DrawerOpenBack, front, inside => inside.AddClothing(content), isOpen, x, y);
}
