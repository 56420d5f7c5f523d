using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>What lies in the grass.</summary>
internal static class FairyGardenThings
{
    public static void AddFairyGardenThings(this Stage room)
    {
        room.Clothing(FairyGardenPeople.RoseWings, 1190, 752);
        room.Clothing(FairyGardenPeople.MintWings, 4180, 756);
        room.Toy(CrabBroom, Stuff.Wood, 3130, 690).Leaning(-12).Says(Sounds.House.Scrub);
        AddFamilies(room);
        AddConcert(room, 1544, 738);
        AddTale(room, 2740, 736);
        AddLanternFeast(room, 3024, 742);
        AddPicnic(room, 3716, 746);
        AddPresent(room, 4010, 742);
    }

    private static void AddFamilies(Stage room)
    {
        room.Scatter(
        [
            (Icons.Hedgehog, Stuff.Plush, 58, Sounds.Animal.Mouse, 390, 716), (Icons.Hedgehog, Stuff.Plush, 40, Sounds.Animal.Mouse, 448, 728),
            (Icons.FourLeafClover, Stuff.Plant, 42, Sounds.Magic.Sparkle, 96, 742), (Icons.EmptyNest, Stuff.Wood, 44, Sounds.Tap.Rustle, 2080, 748),
            (Icons.HatchingChick, Stuff.Plush, 52, Sounds.Animal.Bird, 2132, 740),
        ]);
        room.Toy(Icons.Softball, Stuff.Ball, 1290, 752, high: 46).Says(Sounds.Playground.Kick).Bouncy();
    }

    /// <summary>For the baby in the tulip.</summary>
    private static void AddConcert(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Violin, Stuff.Wood, 84, Sounds.Studio.Violin, x, y - 6), (Icons.Flute, Stuff.Wood, 50, Sounds.Play.Flute, x + 54, y + 6),
    ]);

    private static void AddTale(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Unicorn, Stuff.Plush, 84, Sounds.Animal.Horse, x, y - 10), (Icons.CrystalBall, Stuff.Glass, 52, Sounds.Magic.Appear, x + 66, y + 4),
        (Icons.MagicWand, Stuff.Wood, 50, Sounds.Magic.Appear, x + 112, y - 4), (Icons.Feather, Stuff.Paper, 44, Sounds.Tap.Rustle, x - 56, y + 8),
    ]);

    private static void AddLanternFeast(Stage room, float x, float y)
    {
        Toy lantern = room.Toy(Icons.RedPaperLantern, Stuff.Paper, x, y - 8, high: 70).Says(Sounds.Switch.Lamp);
        Switch shining = lantern.Root.Switch().Shows(lantern.Look.Light(0, -36, size: 0.45f));
        lantern.Tapped.Flips(shining);
        lantern.Root.AtNight().Works(shining);
        room.Scatter(
        [
            (Icons.Owl, Stuff.Plush, 60, Sounds.Animal.Owl, x - 60, y), (Icons.Chipmunk, Stuff.Plush, 58, Sounds.Animal.Mouse, x + 64, y + 4),
        ]);
    }

    private static void AddPicnic(Stage room, float x, float y)
    {
        room.Rug(Pictures.Campsite.PicnicBlanket, x, y);
        room.Toy(LeafUmbrella, Stuff.Plant, x - 212, y - 20).Says(Sounds.Toy.Inflate).Tapped.Hops(height: 22);
        room.Scatter(
        [
            (Icons.Shortcake, 64, x - 6, y - 18), (Icons.Pear, 46, x + 46, y - 10), (Icons.Cherries, 40, x - 58, y - 4),
            (Icons.Cookie, 34, x + 22, y + 2), (Icons.Strawberry, 38, x + 84, y - 2), (Icons.Blueberries, 36, 2660, 750),
        ]);
    }

    private static void AddPresent(Stage room, float x, float y)
    {
        room.Toy(Icons.WrappedGift, Stuff.Paper, x, y - 6, high: 78).Lodges(Icons.MouseFace, Sounds.Animal.Mouse);
        room.Scatter((Icons.Kite, Stuff.Paper, 70, Sounds.Weather.Gust, x - 76, y - 2));
        room.Clothing(BallClothes.PrincesCrown, x + 74, y + 6);
    }
}
