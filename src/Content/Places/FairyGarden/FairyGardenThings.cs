using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>What lies in the grass.</summary>
internal static class FairyGardenThings
{
    public static void AddFairyGardenThings(this Stage room)
    {
        room.Scatter(
        [
            (Icons.FourLeafClover, Stuff.Plant, 40, Sounds.Magic.Sparkle, 90, 736),
            (Icons.Bell, Stuff.Metal, 46, Sounds.Bell.Hand, 330, 746),
            (Icons.Hedgehog, Stuff.Plush, 46, Sounds.Animal.Mouse, 410, 704),
            (Icons.SoccerBall, Stuff.Ball, 44, Sounds.Playground.Kick, 1300, 754),
            (Icons.Violin, Stuff.Wood, 70, Sounds.Studio.Violin, 1660, 718),
            (Icons.Feather, Stuff.Paper, 44, Sounds.Tap.Rustle, 1800, 742),
            (Icons.Unicorn, Stuff.Plush, 60, Sounds.Animal.Horse, 1870, 750),
            (Icons.CrystalBall, Stuff.Glass, 50, Sounds.Magic.Appear, 1970, 740),
            (Icons.EmptyNest, Stuff.Wood, 36, Sounds.Tap.Rustle, 2060, 752),
            (Icons.HatchingChick, Stuff.Plush, 42, Sounds.Animal.Bird, 2150, 744),
            (Icons.Flute, Stuff.Wood, 44, Sounds.Play.Flute, 2660, 748),
            (Icons.Basket, Stuff.Wood, 56, Sounds.Tap.Rattle, 2750, 702),
            (Icons.Owl, Stuff.Plush, 54, Sounds.Animal.Owl, 2990, 744),
            (Icons.GemStone, Stuff.Glass, 36, Sounds.Magic.Sparkle, 3080, 690),
            (Icons.Chipmunk, Stuff.Plush, 54, Sounds.Animal.Mouse, 3170, 748),
            (Icons.RedPaperLantern, Stuff.Paper, 56, Sounds.Switch.Lamp, 3260, 736),
            (Icons.Kite, Stuff.Paper, 70, Sounds.Weather.Gust, 3360, 750),
            (LeafUmbrella, Stuff.Plant, 100, Sounds.Toy.Inflate, 3450, 742),
            (Icons.WrappedGift, Stuff.Paper, 56, Sounds.Gift.Unwrap, 3990, 748),
            (Icons.Crown, Stuff.LightMetal, 40, Sounds.Magic.Success, 2850, 704),
            (Icons.MagicWand, Stuff.Wood, 50, Sounds.Magic.Appear, 4440, 742),
        ]);

        room.Scatter(
        [
            (Icons.Strawberry, 36, 1720, 752), (Icons.Blueberries, 36, 2620, 752), (Icons.Cherries, 38, 3540, 744),
            (Icons.Pear, 40, 3630, 752), (Icons.RedApple, 36, 3720, 734), (Icons.Cookie, 32, 3810, 748),
            (Icons.Lollipop, 44, 3900, 700),
        ]);

        room.Clothing(FairyGardenPeople.RoseWings, 1550, 752);
        room.Clothing(FairyGardenPeople.MintWings, 4130, 756);
        room.Toy(CrabBroom, Stuff.Wood, 3130, 690).Leaning(-12).Says(Sounds.House.Scrub);
    }
}
