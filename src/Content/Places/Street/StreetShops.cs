using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The two kinds of shops in the street, one with toy blocks on its roof and one with a roof of sugar. Each kind stands there twice: in the
/// town, and with other wares at the seaside (<see cref="StreetSeaside"/>).
/// </summary>
internal static class StreetShops
{
    /// <summary>How high a thing in a shop window can hop without leaving it.</summary>
    public const float WINDOW_HOP_HEIGHT = 18;

    // The two boards in the window of a shop with toy blocks. Wares stand there from x = 144 to 296.
    public const float UPPER_SHELF_Y = -217;
    public const float LOWER_SHELF_Y = -115;

    /// <summary>Where the wares of a shop with a sugar roof stand: two large ones on the lower board, and five small ones above.</summary>
    private static readonly (float X, float Y)[] _treatPlaces =
        [(-308, -129), (-150, -129), (-318, -214), (-272.5f, -214), (-227, -214), (-181.5f, -214), (-136, -214)];

    public static void DecorateToyShop(this Piece shop) => shop.DecorateShopOfBlocks(Icons.TeddyBear, window =>
    {
        window.AddWare(Icons.Robot, 146, UPPER_SHELF_Y, height: 58).Shakes().Sounds(Sounds.Toy.Robot);
        window.AddWare(Icons.NestingDolls, 196, UPPER_SHELF_Y, height: 54).Swings(degrees: 20).Sounds(Sounds.Tap.Rattle);
        window.AddWare(Icons.Rocket, 244, UPPER_SHELF_Y, height: 64).Hops(height: 36, sideways: 20, seconds: 0.9f)
            .Sounds(Sounds.Toy.Rocket);
        window.AddWare(Icons.SoccerBall, 296, UPPER_SHELF_Y, height: 44).Hops().Sounds(Sounds.Tap.Boing);
        window.AddWare(Icons.TeddyBear, 144, LOWER_SHELF_Y, height: 74).Hops(height: WINDOW_HOP_HEIGHT).Sounds(Sounds.Toy.Squeak);
        window.AddWare(Icons.Locomotive, 222, LOWER_SHELF_Y, height: 60).Shakes(degrees: 6).Sounds(Sounds.Toy.Train)
            .Puffs(Puff.Dust, -18, -56);
        window.AddWare(Icons.Kite, 294, LOWER_SHELF_Y, height: 66).Swings().Sounds(Sounds.Weather.Gust);
    });

    public static void DecorateBakery(this Piece bakery) => bakery.DecorateShopOfTreats(Icons.Croissant, Icons.BirthdayCake,
        (Icons.Bread, 52), (Icons.Shortcake, 50),
        (Icons.Croissant, 34), (Icons.Cupcake, 46), (Icons.Doughnut, 38), (Icons.Cupcake, 46), (Icons.Pretzel, 32));

    /// <summary>Adds the details of a shop that has toy blocks on its roof and a large window.</summary>
    /// <param name="badge">An icon that tells a child what is sold.</param>
    /// <param name="fillWindow">Adds the wares, at <see cref="UPPER_SHELF_Y"/> and <see cref="LOWER_SHELF_Y"/>.</param>
    public static void DecorateShopOfBlocks(this Piece shop, Picture badge, Action<Piece> fillWindow)
    {
        shop.AddSnowOnEdge(left: -118, right: 394, y: -496);
        shop.AddBlock(ToyShopBlockStar, -52, note: 0);
        shop.AddBlock(ToyShopBlockBall, 14, note: 2);
        shop.AddBlock(ToyShopBlockPeak, 318, note: 4);
        shop.AddBadge(badge, 218, -403, height: 66).Pressed().Spins().Sounds(Sounds.Toy.Squeak).Puffs(Puff.Hearts);

        Piece window = shop.LitAtNight(ToyShopLights).AddGroup("Window").Glowing(amount: 0.9f);
        fillWindow(window);
        window.Put(ToyShopGlass);
        shop.AddEaves(left: 60, right: 380, y: -471);
    }

    /// <summary>Adds the details of a shop that has a sugar roof. Its wares play a scale, a note for each.</summary>
    /// <param name="badge">An icon that tells a child what is sold.</param>
    /// <param name="treat">What stands in the middle of the window.</param>
    /// <param name="wares">Two large ones for the lower board and five small ones for the upper one, each with its height.</param>
    public static void DecorateShopOfTreats(this Piece shop, Picture badge, Picture treat, params (Picture Look, float Height)[] wares)
    {
        Piece window = shop.LitAtNight(BakeryLights).AddGroup("Window").Glowing(amount: 0.9f);
        for (int i = 0; i < wares.Length; i++)
        {
            (Picture look, float height) = wares[i];
            (float x, float y) = _treatPlaces[i];
            window.AddWare(look, x, y, height).Hops(height: WINDOW_HOP_HEIGHT).Sounds(Sounds.ToyMusic.XylophoneKeys[i]);
        }
        window.AddWare(treat, -228, -129, height: 66).Sounds(Sounds.Toy.PartyHorn).Puffs(Puff.Sparkles, 0, -60);
        window.Put(BakeryGlass);

        shop.AddEaves(left: -376, right: -80, y: -304).AddSnowOnEdge(left: -384, right: 102, y: -522);
        shop.AddBadge(badge, -228, -424, height: 58).Pressed().Spins().Sounds(Sounds.Kitchen.Ding);
        Piece cherry = shop.AddOrnament(BakeryCherry, -140, -514);
        cherry.Pressed().Wobbles().Swings(degrees: 30).Sounds(Sounds.Magic.Surprise).Puffs(Puff.Confetti, 0, -20);
    }

    /// <summary>Adds a toy block to the roof, which hops and plays a note at a touch.</summary>
    /// <param name="note">The key of a xylophone, from the lowest.</param>
    private static void AddBlock(this Piece shop, Picture look, float x, int note)
    {
        Piece block = shop.AddOrnament(look, x, -495).AddSnowOnEdge(left: -32, right: 32, y: -64);
        block.Pressed().Hops(height: 34).Wobbles().Sounds(Sounds.ToyMusic.XylophoneKeys[note]).Puffs(Puff.Notes, 0, -40);
    }
}
