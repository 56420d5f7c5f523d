using Content.Beauty;
using Content.Household;
using Content.Music;
using static Content.Clothes;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>
/// The clothes in the wardrobe, in the chest of drawers, in the hat cupboard, and on the rail and the hooks beside a screen.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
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

    public static void AddWardrobe(this Stage room, float x, float y)
    {
        Piece wardrobe = room.Stand("Wardrobe", x, y, shadow: 180);
        wardrobe.Thing("Top").TouchArea(0, -440, width: 340, height: 64).Pressed().Wobbles(wardrobe).Sounds(Sounds.Door.Knock);
        Piece open = AddWardrobeDoors(wardrobe);

        Surface hats = open.Shelf(left: -154, right: 154, y: -340);
        hats.Clothing(Crown, -92);
        hats.Clothing(Cap, 44);

        Rail rail = new Rail(open, -HANGER_SPACING, -302, inView: 3, HANGER_SPACING)
            .Arrows(wardrobe.Put(ArrowLeft, -110, -60), wardrobe.Put(ArrowRight, 110, -60));
        foreach (Garment outfit in Outfits) rail.Hook().Clothing(outfit);
        open.HidingPlace(0, -126, width: 280, bottom: -112);
        wardrobe.Shelf(left: -150, right: 150, y: -446); // on top of it
        wardrobe.Shelf(left: -54, right: 54, y: -28).Clothing(Slippers);
    }

    /// <summary>Adds the doors, which a touch opens and shuts. They are open at first.</summary>
    /// <returns>The open wardrobe. What is added to it is seen only while the doors are open.</returns>
    private static Piece AddWardrobeDoors(Piece wardrobe)
    {
        Piece shut = wardrobe.Put(WardrobeClosed).TouchArea(0, -258, width: 316, height: 292);
        Piece open = wardrobe.Thing("Open").Layers(WardrobeOpen);
        Piece left = open.Thing("Left door").TouchArea(-192, -257, width: 60, height: 320);
        Piece right = open.Thing("Right door").TouchArea(192, -257, width: 60, height: 320);
        wardrobe.Switch(isOn: true).FlippedBy(shut, left, right).Hides(shut).Shows(open).Clatters(DoorSounds.Cupboard);
        return open;
    }

    public static void AddChestOfDrawers(this Stage room, float x, float y)
    {
        Piece chest = room.Stand("Chest of drawers", x, y, shadow: 130).Layers(Chest).Answers(Sounds.Tap.Wood);
        Switch mittens = chest.AddDrawer(DrawerMittenClosed, DrawerMittenOpenFront, -57, -28, Glove);
        Switch socks = chest.AddDrawer(DrawerSockClosed, DrawerSockOpenFront, 57, -28, Socks, isOpen: true);
        chest.AddDrawer(DrawerHatClosed, DrawerHatOpenFront, -57, -104, PartyHat).TakesTurnsWith(mittens);
        chest.AddDrawer(DrawerShirtClosed, DrawerShirtOpenFront, 57, -104, _shirts).TakesTurnsWith(socks);

        Surface top = chest.Shelf(left: -130, right: 130, y: -202);
        top.AddMusicBox(-62);
        top.Toy(Cosmetics.HairDryer, 60);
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
        inside.Clothing(CatEars);
        top.Clothing(PirateHat, -90);
        top.Clothing(Headphones, 96);
        top.Clothing(Eyepatch, 4);
    }

    /// <summary>Adds a screen behind which somebody changes clothes.</summary>
    private static void AddScreen(Stage room, float x, float y)
    {
        Piece screen = room.Stand("Screen", x, y, shadow: 130);
        Piece hips = screen.Thing("Behind", 0, -HIP_HEIGHT_BEHIND_SCREEN);
        new Holder(hips, Board.Box(0, 0, width: 230, height: 250), SocketTagValues.AREA_CHARACTER_STANDING)
            .TakesByPivot().Sounding(Sounds.Tap.Rustle);
        screen.Put(Pictures.Bedroom.Screen).Answers(Sounds.Tap.Rustle);
    }

    private static void AddSuitRail(Stage room, float x, float y)
    {
        Piece rail = room.Stand("Rail", x, y, shadow: 150).Layers(Pictures.Bedroom.Rail).Answers(Sounds.Tap.Metal);
        rail.Hook(-90, -228).Clothing(BearSuit.In(0xf6c65f));
        rail.Hook(0, -228).Clothing(StripedSuit.In(0x8d65c5));
        rail.Hook(90, -228).Clothing(DuckSuit);
    }

    private static void AddHooks(Stage room, float x, float y)
    {
        Piece hooks = room.Thing("Hooks", x, y).Layers(Pictures.LivingRoom.HookRail).Answers(Sounds.Tap.Rattle);
        hooks.Hook(-112, 20).Clothing(Hood);
        hooks.Hook(-52, 20);
        hooks.Hook(8, 20).Clothing(Medal).Says(Sounds.Magic.Success);
        hooks.Hook(68, 20);
        hooks.Hook(128, 20).Clothing(Headscarf);
    }

    /// <summary>Adds a drawer whose front shows what it contains.</summary>
    private static Switch AddDrawer(
        this Piece chest, Picture shut, Picture front, float x, float y, Wearable content, bool isOpen = false) =>
        chest.Drawer(shut, DrawerOpenBack, front, inside => inside.Clothing(content), isOpen, x, y);
}
