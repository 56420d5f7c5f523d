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

        AddHikersThings(room, 900, 742);
        AddMusic(room, 1660, 742);
        AddRadio(room, 2480, 740);
        AddAnglersThings(room, 3170, 740);
        AddLaundry(room, 3620, 744);

        (Picture Look, float High, SoundAsset Says, float X, float Y)[] animals =
        [
            (Icons.Hedgehog, 56, Sounds.Animal.Mouse, 1250, 748), (Icons.Chipmunk, 62, Sounds.Animal.Mouse, 1980, 742),
            (Icons.LadyBeetle, 30, Sounds.Animal.Bee, 2740, 750), (Icons.Rabbit, 66, Sounds.Toy.Squeak, 4520, 740),
            (Icons.Snail, 36, Sounds.Tap.Plop, 4230, 752), (Icons.Frog, 44, Sounds.Animal.Frog, 4640, 748),
            (Icons.Beaver, 64, Sounds.Toy.Squeak, 5010, 740),
        ];
        foreach ((Picture look, float high, SoundAsset says, float x, float y) in animals)
            room.Toy(look, Stuff.Plush, x, y, high).Says(says).Tapped.Hops(height: 30, sideways: 40, seconds: 0.7f);
    }

    private static void AddHikersThings(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Backpack, Stuff.Cloth, 96, Sounds.Handle.Zip, x, y - 10), (Icons.HikingBoot, Stuff.Heavy, 50, Sounds.Body.Toot, x + 66, y + 4),
        (Icons.Flashlight, Stuff.Plastic, 46, Sounds.Switch.On, x - 64, y + 4), (Icons.Compass, Stuff.Metal, 38, Sounds.Tap.Spin, x + 18, y + 8),
    ]);

    /// <summary>For the fire.</summary>
    private static void AddMusic(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Banjo, Stuff.Wood, 92, Sounds.Play.Guitar, x, y - 6), (Icons.Guitar, Stuff.Wood, 96, Sounds.Play.Guitar, x + 62, y),
        (Icons.OpenBook, Stuff.Book, 42, Sounds.House.Page, x - 58, y + 6),
    ]);

    private static void AddRadio(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Radio, Stuff.Plastic, 62, Sounds.Play.Guitar, x, y - 6), (Icons.TeddyBear, Stuff.Plush, 80, Sounds.Toy.Squeak, x + 70, y - 2),
        (Icons.SoccerBall, Stuff.Ball, 48, Sounds.Playground.Kick, x + 126, y + 6), (Icons.Umbrella, Stuff.Cloth, 72, Sounds.Toy.Inflate, 2180, y + 2),
        (Icons.Chestnut, Stuff.Wood, 30, Sounds.Tap.Wood, 2032, 748),
    ]);

    private static void AddAnglersThings(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.FishingPole, Stuff.Wood, 96, Sounds.Tap.Spin, x, y - 8), (Icons.Camera, Stuff.Plastic, 46, Sounds.House.Camera, x + 54, y + 8),
        (Icons.Telescope, Stuff.Metal, 78, Sounds.Tap.Metal, x - 70, y),
    ]);

    /// <summary>A gust has taken it off the line.</summary>
    private static void AddLaundry(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Kite, Stuff.Paper, 92, Sounds.Weather.Gust, x, y - 10), (Icons.Socks, Stuff.Cloth, 48, Sounds.Toy.Squeak, x + 70, y + 2),
        (Icons.MapleLeaf, Stuff.Paper, 38, Sounds.Tap.Rustle, x + 116, y - 4), (Icons.FlyingDisc, Stuff.Plastic, 30, Sounds.Tap.Boing, x - 62, y + 4),
    ]);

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
