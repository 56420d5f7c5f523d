using static Content.Pictures.Campsite;

namespace Content;

/// <summary>What lies about in the grass, and who scurries there.</summary>
internal static class CampsiteToys
{
    public static void AddCampToys(this Stage room)
    {
        Piece signpost = room.Stand("Signpost", 452, 572).Layers(Signpost);
        signpost.Pressed().Swings(degrees: 5).Sounds(Sounds.Tap.Wood);
        room.AddSupper(4060, 706);
        room.AddGlowMushroom(0, 3300, 742, 0.8f);
        room.AddGlowMushroom(1, 2950, 744, 0.8f);

        room.Scatter(
        [
            (Icons.HikingBoot, Stuff.Heavy, 44, Sounds.Body.Toot, 800, 734),
            (Icons.Backpack, Stuff.Cloth, 74, Sounds.Handle.Zip, 910, 746),
            (Icons.Flashlight, Stuff.Plastic, 46, Sounds.Switch.On, 988, 734),
            (Icons.Guitar, Stuff.Wood, 88, Sounds.Play.Guitar, 1130, 746),
            (Icons.Compass, Stuff.Metal, 36, Sounds.Tap.Spin, 1210, 734),
            (Icons.OpenBook, Stuff.Book, 40, Sounds.House.Page, 1290, 746),
            (Icons.Banjo, Stuff.Wood, 84, Sounds.Play.Guitar, 1690, 734),
            (Icons.Chestnut, Stuff.Wood, 28, Sounds.Tap.Wood, 2022, 746),
            (Icons.Basket, Stuff.Wood, 56, Sounds.Tap.Rustle, 2130, 734),
            (Icons.Umbrella, Stuff.Cloth, 68, Sounds.Toy.Inflate, 2250, 746),
            (Icons.Radio, Stuff.Plastic, 48, Sounds.Play.Guitar, 2480, 734),
            (Icons.SoccerBall, Stuff.Ball, 48, Sounds.Playground.Kick, 2690, 746),
            (Icons.TeddyBear, Stuff.Plush, 60, Sounds.Toy.Squeak, 2880, 734),
            (Icons.Camera, Stuff.Plastic, 42, Sounds.House.Camera, 3120, 746),
            (Icons.FishingPole, Stuff.Wood, 84, Sounds.Tap.Spin, 3220, 734),
            (Icons.Telescope, Stuff.Metal, 76, Sounds.Tap.Metal, 3400, 746),
            (Icons.Kite, Stuff.Paper, 80, Sounds.Weather.Gust, 3480, 734),
            (Icons.FlyingDisc, Stuff.Plastic, 30, Sounds.Tap.Boing, 3620, 746),
            (Icons.Bucket, Stuff.LightMetal, 54, Sounds.Tap.Metal, 3700, 734),
            (Icons.Socks, Stuff.Cloth, 40, Sounds.Toy.Squeak, 3780, 746),
            (Icons.MapleLeaf, Stuff.Paper, 36, Sounds.Tap.Rustle, 3860, 734),
        ]);

        (Picture Look, float High, SoundAsset Says, float X, float Y)[] animals =
        [
            (Icons.Hedgehog, 50, Sounds.Animal.Mouse, 740, 752), (Icons.Chipmunk, 62, Sounds.Animal.Mouse, 1980, 742),
            (Icons.LadyBeetle, 30, Sounds.Animal.Bee, 2740, 750), (Icons.Rabbit, 66, Sounds.Toy.Squeak, 4520, 740),
            (Icons.Snail, 36, Sounds.Tap.Plop, 4230, 752), (Icons.Frog, 44, Sounds.Animal.Frog, 4640, 748),
            (Icons.Beaver, 64, Sounds.Toy.Squeak, 5010, 740),
        ];
        foreach ((Picture look, float high, SoundAsset says, float x, float y) in animals)
            room.Toy(look, Stuff.Plush, x, y, high).Says(says).Tapped.Hops(height: 30, sideways: 40, seconds: 0.7f);
    }

    private static void AddSupper(this Stage room, float x, float y)
    {
        room.Rug(PicnicBlanket, x, y);
        room.Food(Icons.Sandwich, x - 100, y, high: 40);
        room.Food(Icons.EarOfCorn, x - 50, y + 6, high: 46);
        room.Food(Icons.RoastedSweetPotato, x, y, high: 38);
        room.Food(Icons.Grapes, x + 50, y + 6, high: 44);
        room.Food(Icons.Cookie, x + 100, y, high: 32);
        room.Food(Icons.ChocolateBar, 1340, 752, high: 34);
        room.Food(Icons.RedApple, 3040, 750, high: 36);
        room.Food(Icons.Banana, 2190, 752, high: 38);
        room.Toy(MugRed, Stuff.Glass, 1250, 752).Holds(Cooking.Drinks.Cocoa);
    }
}
