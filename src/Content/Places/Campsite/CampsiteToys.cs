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

        (Picture Look, Stuff Stuff, float High, SoundAsset Says, float X)[] things =
        [
            (Icons.HikingBoot, Stuff.Heavy, 44, Sounds.Body.Toot, 800), (Icons.Backpack, Stuff.Cloth, 74, Sounds.Handle.Zip, 910),
            (Icons.Flashlight, Stuff.Plastic, 46, Sounds.Switch.On, 988), (Icons.Guitar, Stuff.Wood, 88, Sounds.Play.Guitar, 1130),
            (Icons.Compass, Stuff.Metal, 36, Sounds.Tap.Spin, 1210), (Icons.OpenBook, Stuff.Book, 40, Sounds.House.Page, 1290),
            (Icons.Banjo, Stuff.Wood, 84, Sounds.Play.Guitar, 1690), (Icons.Chestnut, Stuff.Wood, 28, Sounds.Tap.Wood, 2022),
            (Icons.Basket, Stuff.Wood, 56, Sounds.Tap.Rustle, 2130), (Icons.Umbrella, Stuff.Cloth, 68, Sounds.Toy.Inflate, 2250),
            (Icons.Radio, Stuff.Plastic, 48, Sounds.Play.Guitar, 2480), (Icons.SoccerBall, Stuff.Ball, 48, Sounds.Playground.Kick, 2690),
            (Icons.TeddyBear, Stuff.Plush, 60, Sounds.Toy.Squeak, 2880), (Icons.Camera, Stuff.Plastic, 42, Sounds.House.Camera, 3120),
            (Icons.FishingPole, Stuff.Wood, 84, Sounds.Tap.Spin, 3220), (Icons.Telescope, Stuff.Metal, 76, Sounds.Tap.Metal, 3400),
            (Icons.Kite, Stuff.Paper, 80, Sounds.Weather.Gust, 3480), (Icons.FlyingDisc, Stuff.Plastic, 30, Sounds.Tap.Boing, 3620),
            (Icons.Bucket, Stuff.LightMetal, 54, Sounds.Tap.Metal, 3700), (Icons.Socks, Stuff.Cloth, 40, Sounds.Toy.Squeak, 3780),
            (Icons.MapleLeaf, Stuff.Paper, 36, Sounds.Tap.Rustle, 3860),
        ];
        foreach ((int i, (Picture look, Stuff stuff, float high, SoundAsset says, float x)) in things.Index())
            room.Toy(look, stuff, x, 734 + 12 * (i % 2), high).Says(says).Tapped.Hops(height: 18);

        (Picture Look, float High, SoundAsset Says, float X, float Y)[] animals =
        [
            (Icons.Hedgehog, 50, Sounds.Animal.Mouse, 740, 752), (Icons.Chipmunk, 62, Sounds.Animal.Mouse, 1980, 742),
            (Icons.LadyBeetle, 30, Sounds.Animal.Bee, 2740, 750), (Icons.Rabbit, 66, Sounds.Toy.Squeak, 4520, 740),
            (Icons.Snail, 36, Sounds.Tap.Plop, 4230, 752), (Icons.Frog, 44, Sounds.Animal.Frog, 4640, 748), (Icons.Beaver, 64, Sounds.Toy.Squeak, 5010, 740),
        ];
        foreach ((Picture look, float high, SoundAsset says, float x, float y) in animals)
            room.Toy(look, Stuff.Plush, x, y, high).Says(says).Tapped.Hops(height: 30, sideways: 40, seconds: 0.7f);
    }

    private static void AddSupper(this Stage room, float x, float y)
    {
        room.Rug(PicnicBlanket, x, y);
        (Picture Food, float High)[] supper =
            [(Icons.Sandwich, 40), (Icons.EarOfCorn, 46), (Icons.RoastedSweetPotato, 38), (Icons.Grapes, 44), (Icons.Cookie, 32)];
        foreach ((int i, (Picture food, float high)) in supper.Index()) room.Food(food, x - 100 + 50 * i, y + 6 * (i % 2), high);
        room.Food(Icons.ChocolateBar, 1340, 752, high: 34);
        room.Food(Icons.RedApple, 3040, 750, high: 36);
        room.Food(Icons.Banana, 2190, 752, high: 38);
        room.Toy(MugRed, Stuff.Glass, 1250, 752).Holds(Cooking.Drinks.Cocoa);
    }
}
